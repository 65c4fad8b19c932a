import type { MemberId } from '@/core/member/memberReplies'
import { reportLater } from '@/core/reports/analytics'
import { getStorage, setStorageForItem } from '@/core/settings/storage'
import { storageKeys } from '@/core/settings/storageKeys'
import { crashReporter } from '@/platform/crashReporter'
import { device } from '@/platform/device'
import { firebaseAnalytics } from '@/platform/firebaseAnalytics'

/** For a guest, the id is empty. */
export function identifyMember(memberId: MemberId) {
  const userId = String(memberId)
  reportLater(() => firebaseAnalytics.setUserId(userId || null))
  reportLater(() => crashReporter.setUserId(userId))
}

/** Counts the first login on this phone, whoever the member is. */
export async function logFirstLoginOnPhone(memberId: MemberId) {
  try {
    if (await getStorage(storageKeys.LOG_FIRST_LOGIN)) return
    const parameters = { MemberID: String(memberId), DeviceID: await device.uniqueId() }
    reportLater(() => firebaseAnalytics.logEvent('FIRST_LOGIN', parameters))
    await setStorageForItem(storageKeys.LOG_FIRST_LOGIN, true)
  } catch (error) {
    reportLater(() => firebaseAnalytics.logEvent('FIRST_LOGIN', { Error: JSON.stringify(error) }))
  }
}

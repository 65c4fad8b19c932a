import type { MemberId } from '@/core/memberReplies'
import { getStorage, setStorageForItem } from '@/core/storage'
import { storageKeys } from '@/core/storageKeys'
import { crashReporter } from '@/platform/crashReporter'
import { device } from '@/platform/device'
import { firebaseAnalytics } from '@/platform/firebaseAnalytics'

/** Reports on the next turn of the event loop: no login waits for analytics or fails with them. */
function later(report: () => void) {
  setTimeout(() => {
    try {
      report()
    } catch {
      // The report is lost; the app goes on.
    }
  })
}

export function identifyMember(memberId: MemberId) {
  later(() => firebaseAnalytics.setUserId(String(memberId)))
  later(() => crashReporter.setUserId(String(memberId)))
}

/** Counts the first login on this phone, whoever the member is. */
export async function logFirstLoginOnPhone(memberId: MemberId) {
  try {
    if (await getStorage(storageKeys.LOG_FIRST_LOGIN)) return
    const parameters = { MemberID: String(memberId), DeviceID: await device.uniqueId() }
    later(() => firebaseAnalytics.logEvent('FIRST_LOGIN', parameters))
    await setStorageForItem(storageKeys.LOG_FIRST_LOGIN, true)
  } catch (error) {
    later(() => firebaseAnalytics.logEvent('FIRST_LOGIN', { Error: JSON.stringify(error) }))
  }
}

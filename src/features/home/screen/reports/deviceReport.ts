import type { MemberId } from '@/core/member/memberReplies'
import { NotificationService } from '@/core/push/notificationService'
import { attempt } from '@/core/reports/attempt'
import { store } from '@/core/state'
import { actionCreators as inboxActions } from '@/features/inbox/inboxActions'
import { adobeAnalytics } from '@/platform/adobeAnalytics'
import { device } from '@/platform/device'
import { simCard } from '@/platform/simCard'

/** Data that can't be read are reported as null. */
const orNull = <Value>(value: Promise<Value>) => value.catch(() => null)

/** Sends the phone's data to the push back end. They must not get into any log. */
async function reportDevice(memberId: MemberId | undefined) {
  let advertisingId: string | null = null
  // This may ask for permission, and the answer can take any time, so nothing waits for it.
  void orNull(device.advertisingId()).then(id => (advertisingId = id))
  const carrierName = await orNull(simCard.carrierName())
  const simCardCountryCode = await orNull(simCard.mobileCountryCode())
  const token = await NotificationService.getDeviceToken()
  const deviceId = await device.uniqueId()
  const report = {
    carrierName,
    simCardCountryCode,
    deviceModel: device.model,
    deviceOSVersion: device.systemVersion,
    advertisingId,
    token,
    memberId: memberId ?? null,
    // Apps can't read it any more.
    simCardSerialNumber: null,
    deviceId,
  }
  store.dispatch(inboxActions.submitDeviceInfo(store.getState().settings.vipLanguage, report))
}

/** Connects this phone and its member with campaigns. */
async function reportToCampaigns(memberId: MemberId | undefined) {
  if (memberId) {
    attempt(() => adobeAnalytics.collectPii({ triggerKey: 'collectPII' }))
    attempt(() => adobeAnalytics.collectPii({ cusMemberID: String(memberId) }))
  }
  const token = await NotificationService.getDeviceToken()
  attempt(() => adobeAnalytics.setPushIdentifier(token))
}

export async function reportVisitor(memberId: MemberId | undefined) {
  await Promise.allSettled([reportDevice(memberId), reportToCampaigns(memberId)])
}

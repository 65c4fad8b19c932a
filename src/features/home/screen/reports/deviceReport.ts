import type { MemberId } from '@/core/member/memberReplies'
import { NotificationService } from '@/core/push/notificationService'
import { attempt } from '@/core/reports/attempt'
import { store } from '@/core/state'
import { actionCreators as inboxActions } from '@/features/inbox/inboxActions'
import { adobeAnalytics } from '@/platform/adobeAnalytics'
import { device } from '@/platform/device'
import { simCard } from '@/platform/simCard'

/** What is not to be had is reported as missing. */
const orNull = <Value>(value: Promise<Value>) => value.catch(() => null)

/** Tells the push back end whose phone this is. Nothing of it goes into a log. */
async function reportDevice(memberId: MemberId | undefined) {
  let advertisingId: string | null = null
  // The person may think about the permission for as long as they like.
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
    // Phones no longer tell it to apps.
    simCardSerialNumber: null,
    deviceId,
  }
  store.dispatch(inboxActions.submitDeviceInfo(store.getState().settings.vipLanguage, report))
}

/** Lets campaigns find this phone, and the member on it. */
async function reportToCampaigns(memberId: MemberId | undefined) {
  if (memberId) {
    attempt(() => adobeAnalytics.collectPii({ triggerKey: 'collectPII' }))
    attempt(() => adobeAnalytics.collectPii({ cusMemberID: String(memberId) }))
  }
  const token = await NotificationService.getDeviceToken()
  attempt(() => adobeAnalytics.setPushIdentifier(token))
}

/** Says which phone the app runs on, and who uses it. */
export async function reportVisitor(memberId: MemberId | undefined) {
  await Promise.allSettled([reportDevice(memberId), reportToCampaigns(memberId)])
}

import { reportToStandIn, standInAddress } from './standIn'

/** A release build hands these calls to the maker's own kit, here and nowhere else. */
export const weChat = {
  /** Makes the app known to WeChat, which then takes its payments. */
  register(appId: string): Promise<void> {
    // Without the kit no payment would go through, and the app offers WeChat Pay after a success only.
    if (standInAddress === null) return Promise.reject(new Error('This build has no WeChat kit'))
    reportToStandIn('wechat', { kind: 'register', appId })
    return Promise.resolve()
  },
}

import { links } from './links'
import { reportToStandIn, standInAddress } from './standIn'

/** A page of WeChat's own; of type 1 it takes a payment, and the token names the order. */
type BusinessWebView = { type: 1; query: { token: string } }

/** A release build hands these calls to the maker's own kit, here and nowhere else. */
export const weChat = {
  /** Makes the app known to WeChat, which then takes its payments. */
  register(appId: string): Promise<void> {
    // Without the kit no payment would go through, and the app offers WeChat Pay after a success only.
    if (standInAddress === null) return Promise.reject(new Error('This build has no WeChat kit'))
    reportToStandIn('wechat', { kind: 'register', appId })
    return Promise.resolve()
  },
  /** Ends when WeChat has opened, which sends the member back by a link. */
  openBusinessWebView({ type, query }: BusinessWebView): Promise<void> {
    if (standInAddress === null) return Promise.reject(new Error('This build has no WeChat kit'))
    reportToStandIn('wechat', { kind: 'openBusinessWebView', type, query })
    return links.open(`${standInAddress}/wechat/pay?token=${encodeURIComponent(query.token)}`)
  },
}

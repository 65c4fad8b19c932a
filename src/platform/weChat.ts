import { links } from './links'
import { reportToStandIn, standInAddress } from './standIn'

/** A page inside WeChat. Type 1 is a payment, and the token identifies the order. */
type BusinessWebView = { type: 1; query: { token: string } }

/** A release build hands these calls to the maker's own kit, here and nowhere else. */
export const weChat = {
  /** Without the kit, payments would fail after the password, so WeChat Pay is not offered. */
  hasKit: standInAddress !== null,
  /** Registers the app with WeChat, which is necessary for payments. */
  register(appId: string): Promise<void> {
    if (standInAddress === null) return Promise.reject(new Error('This build has no WeChat kit'))
    reportToStandIn('wechat', { kind: 'register', appId })
    return Promise.resolve()
  },
  /** Resolves when WeChat has opened. A link leads the member back to the app later. */
  openBusinessWebView({ type, query }: BusinessWebView): Promise<void> {
    if (standInAddress === null) return Promise.reject(new Error('This build has no WeChat kit'))
    reportToStandIn('wechat', { kind: 'openBusinessWebView', type, query })
    return links.open(`${standInAddress}/wechat/pay?token=${encodeURIComponent(query.token)}`)
  },
}

import {
  type HeaderSet,
  paymentCommonOctopusHeader,
  paymentParkingHeader,
  paymentRewardHeader,
} from '@/core/requests/headers'
import { request } from '@/core/requests/request'
import { urls } from '@/core/requests/urls'
import { store } from '@/core/state'
import type { PaymentGatewayResult } from './paymentGatewayStatusCodes'
import { CARD_TYPE_VISA } from './paymentMethodTypes'
import { getApiRequireLang, getUnionApiRequireLang } from './paymentUtils'
import type { RegisteredCard } from './registeredCard'

/** What the reward gateway sends. The fields of a call come with the result "1" alone. */
export type RewardPaymentReply<Fields = unknown> = {
  result: PaymentGatewayResult
  /** Why a payment failed, unless the result says it. */
  rtnMsg?: string
  /** The member service's own refusal. */
  content?: { message?: string | string[] } | null
} & Partial<Fields>

/** How a payment stands. */
export type PaymentRecord = {
  /** The order's number, where a reward was paid for. */
  referenceId?: string
  /** The order's number, where another service was. */
  orderReferenceNum?: string
  /** 10 for a paid one. */
  status: number
}

type Reply<Fields = unknown> = Promise<RewardPaymentReply<Fields>>
type PaymentRecords = { paymentRecordList: PaymentRecord[] }

export type TokenizationSession = { sessionId?: string; successIndicator?: string }

type Options = { ignoreStatusCheck?: boolean; isSilent?: boolean }

/** Its callers look at the result by themselves. */
const anyStatus: Options = { ignoreStatusCheck: true }
/** What became of a payment is told by its page, which may know better than a lost answer. */
const silently: Options = { isSilent: true }

const post = <Answer>(url: string, headers: HeaderSet, data: object, options?: Options) =>
  request<Answer>({ method: 'POST', url, headers, data }, options)

const currentLanguage = () => store.getState().settings.vipLanguage

/**
 * The client of both payment gateways: the parking gateway keeps the members' cards, the reward gateway
 * charges them for rewards. The body of a reward's payment is the redemption's own.
 */
export const paymentGatewayService = {
  postRegisteredCardList(
    memberToken: string,
  ): Promise<{ result: PaymentGatewayResult; cardList?: RegisteredCard[] }> {
    const url = `${urls.paymentParkingUrl}/listRegisteredCard`
    return post(url, paymentParkingHeader, { memberToken }, anyStatus)
  },
  /** Begins to register a Visa card or Mastercard. */
  postVisaMasterCreateTokenizationSession(memberId: string | number): Promise<TokenizationSession> {
    const url = `${urls.paymentParkingUrl}/createTokenizationSession`
    const locale = getApiRequireLang(currentLanguage())
    return post(url, paymentParkingHeader, { memberId, locale, cardType: CARD_TYPE_VISA })
  },
  getEnrollVisaMasterWebpageUrl(
    sessionId: string,
    successIndicator: string,
    memberId: string | number,
  ): string {
    const query = `sessionId=${sessionId}&successIndicator=${successIndicator}&memberId=${memberId}`
    return `${urls.paymentParkingUrl}/hosted_checkout.html?${query}`
  },
  getEnrollUnionPayWebpageUrl(memberId: string | number): string {
    const lang = getUnionApiRequireLang(currentLanguage())
    return `${urls.paymentParkingUrl}/appgw/enroll?memberId=${memberId}&lang=${lang}`
  },

  /** Answers with the page on which the card's bank confirms the payment. */
  postMPGSRedemptionWith3DSAuth(body: object): Reply<{ redirectHtmlContent: string }> {
    const url = `${urls.paymentRewardUrl}/emall-pay/mpgs/gift/redemption/3ds`
    return post(url, paymentRewardHeader, body, silently)
  },
  /** Charges the card at once. */
  postRedemptionWithUnionPay(body: object): Reply {
    const url = `${urls.paymentRewardUrl}/emall-pay/unionpay/gift/chargePayment`
    return post(url, paymentRewardHeader, body, { ...anyStatus, ...silently })
  },
  postRedemptionWithWechat(body: object): Reply<{ prepayId: string; orderReferenceNo: string }> {
    const url = `${urls.paymentRewardUrl}/emall-pay/wechatPay/gift/initial`
    return post(url, paymentRewardHeader, body, silently)
  },
  postPaymentRecordEnquiry(body: { orderReferenceNoList: string[] }): Reply<PaymentRecords> {
    const url = `${urls.paymentRewardUrl}/emall-pay/paymentRecord/enquiry`
    return post(url, paymentRewardHeader, body, silently)
  },
  /** For the payments of another service, such as "FOOD_ORDER". */
  postPaymentCommonRecordEnquiry(
    body: { orderReferenceNumList: string[] },
    service: string,
  ): Reply<PaymentRecords> {
    const url = `${urls.paymentRewardUrl}/emall-pay/paymentRecord/common/enquiry`
    return post(url, paymentCommonOctopusHeader(service), body, silently)
  },
}

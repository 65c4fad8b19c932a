import { getLocaleCodeFromLanguageSetting } from '@/core/language/languageCodes'
import type { MemberId } from '@/core/member/memberReplies'
import { paymentParkingHeader } from '@/core/requests/headers'
import { type Patience, request } from '@/core/requests/request'
import { urls } from '@/core/requests/urls'
import { store } from '@/core/state'
import type { TokenizationSession } from '@/features/payment/gateway/paymentGatewayService'
import type { CardType } from '@/features/payment/gateway/paymentMethodTypes'
import type { RegisteredCard } from '@/features/payment/gateway/registeredCard'

/** The member's card, by the gateway's own number. */
export type CardOfMember = { memberId: MemberId; cardId: RegisteredCard['cardId'] }

/** Whose stay in which car park is paid for. */
export type ParkingStay = {
  memberId: MemberId
  carParkId: number | string
  mallId: number
  /** The plate. */
  lpn: string
}

export type FeePayment = ParkingStay & {
  amount: number | string
  /** The number of an outstanding fee's receipt. */
  orderReference: string | null
}

export type CardPayment = FeePayment & { cardId: RegisteredCard['cardId'] }
export type WeChatPayment = FeePayment & { locale: string; deviceType: string }
type UnionPayment = Omit<WeChatPayment, 'orderReference'>
type OctopusPayment = FeePayment & { locale: string }
type OctopusResult = ParkingStay & {
  orderReference: string | null
  /** The numbers that Octopus has given its orders. */
  octopusPaymentResult: readonly string[]
}

/** The payment gateway's answer: 1 for done. A payment is also done with 50. */
type GatewayReply<Fields = unknown> = { result?: number } & Partial<Fields>
/** In minutes. */
type Grace = { gracePeriod: number }

/** What WeChat asks for before it takes a payment. */
export type WeChatOrderFields = {
  orderId: string
  pkg: string
  appid: string
  sign: string
  partnerid: string
  prepayid: string
  noncestr: string
  timestamp: string | number
}

const currentLocale = () => getLocaleCodeFromLanguageSetting(store.getState().settings.vipLanguage)

async function askGateway<Reply>(path: string, data: object, patience?: Patience): Promise<Reply> {
  const url = urls.paymentParkingUrl + path
  return request({ method: 'POST', url, headers: paymentParkingHeader, data }, patience)
}

/** What became of a payment is told by its page, which may know better than a lost answer. */
const pay = <Reply>(path: string, data: object) => askGateway<Reply>(path, data, { isSilent: true })

const toStay = ({ memberId, carParkId, mallId, lpn }: ParkingStay) => ({
  memberId,
  carparkId: carParkId,
  mallId,
  carRegMark: lpn,
})

/** The payment gateway of the car parks, which also keeps the members' cards. */
export const parkingGateway = {
  getRegisteredCardList: (memberToken: string) =>
    askGateway<GatewayReply<{ cardList: RegisteredCard[] }>>('/listRegisteredCard', {
      memberToken,
    }),
  deleteCard: ({ memberId, cardId }: CardOfMember) =>
    askGateway<GatewayReply>('/deleteCard', { memberId, cardId }),
  setDefaultCard: ({ memberId, cardId }: CardOfMember) =>
    askGateway<GatewayReply>('/setDefaultCard', { memberId, cardId }),
  createTokenizationSession: (memberId: MemberId, cardType: CardType) =>
    askGateway<TokenizationSession>('/createTokenizationSession', {
      memberId,
      locale: currentLocale(),
      cardType,
    }),
  /** Lets a car out for which nothing is left to pay. */
  checkoutMGPSPayment: (stay: ParkingStay) =>
    pay<GatewayReply<Grace>>('/checkoutMGPSPayment', {
      ...toStay(stay),
      locale: currentLocale(),
    }),
  commitMGPSPayment: ({ amount, cardId, orderReference, ...stay }: CardPayment) =>
    pay<GatewayReply<Grace>>('/commitMGPSPayment', {
      ...toStay(stay),
      amount,
      cardId,
      mgpsSession: '',
      locale: currentLocale(),
      type: 2,
      orderReference,
    }),
  checkPaymentStatus: ({ memberId, orderId }: { memberId: MemberId; orderId: string | null }) =>
    pay<GatewayReply<Grace & { paymentStatus: number }>>('/checkPaymentStatus', {
      memberId,
      orderId,
    }),
  getUnionPaymentUrl: ({ amount, locale, deviceType, ...stay }: UnionPayment) =>
    askGateway<GatewayReply<{ payUrl: string; orderId: string }>>('/startUnionPayment', {
      ...toStay(stay),
      amount,
      locale,
      deviceType,
    }),
  startWeChatPayment: ({ amount, locale, deviceType, orderReference, ...stay }: WeChatPayment) =>
    pay<GatewayReply<WeChatOrderFields>>('/startWeChatPayment', {
      ...toStay(stay),
      amount,
      locale,
      deviceType,
      orderReference,
    }),
  /** Its `result` may be the text "1". */
  startOctopusPayment: ({ amount, locale, orderReference, ...stay }: OctopusPayment) =>
    askGateway<{ result?: number | string; octopusUri?: string; orderReferenceNum?: string }>(
      '/startOctopusPayment',
      { ...toStay(stay), amount, locale, orderReference },
    ),
  octopusPaymentResult: ({ orderReference, octopusPaymentResult, ...stay }: OctopusResult) =>
    askGateway<GatewayReply>('/octopusPaymentResult', {
      ...toStay(stay),
      orderReference,
      orderReferenceNumList: octopusPaymentResult,
    }),
}

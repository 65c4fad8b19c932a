import { getLocaleCodeFromLanguageSetting } from '@/core/language/languageCodes'
import type { MemberId } from '@/core/member/memberReplies'
import { paymentParkingHeader } from '@/core/requests/headers'
import {
  id,
  number,
  optional,
  or,
  type Reader,
  shape,
  text,
  unlessFault,
  type ValueOf,
} from '@/core/requests/readers'
import { type Patience, request } from '@/core/requests/request'
import { urls } from '@/core/requests/urls'
import { store } from '@/core/state'
import { paymentGatewayService } from '@/features/cards/gateway/paymentGatewayService'
import type { CardType } from '@/features/cards/gateway/paymentMethodTypes'
import type { RegisteredCard } from '@/features/cards/gateway/registeredCard'

export type CardOfMember = { memberId: MemberId; cardId: RegisteredCard['cardId'] }

export type ParkingStay = {
  memberId: MemberId
  carParkId: number | string
  mallId: number
  lpn: string
}

export type FeePayment = ParkingStay & {
  amount: number | string
  /** The number of the receipt, for an unpaid fee. */
  orderReference: string | null
}

export type CardPayment = FeePayment & { cardId: RegisteredCard['cardId'] }
export type WeChatPayment = FeePayment & { locale: string; deviceType: string }
type UnionPayment = Omit<WeChatPayment, 'orderReference'>
type OctopusPayment = FeePayment & { locale: string }
type OctopusResult = ParkingStay & {
  orderReference: string | null
  /** The numbers of Octopus's orders. */
  octopusPaymentResult: readonly string[]
}

// No field is required, because an invalid answer would hide what the gateway has done.

/** 1 for a success; a missing result counts as a success, too. */
const cardReply = unlessFault(or(shape({ result: optional(number) }), {}))
const tokenizationSession = shape({
  sessionId: optional(text),
  successIndicator: optional(text),
})

/** 1 or 50 if paid, but only as a number: a text is not reliable. */
const result = optional(id)
/** In minutes. */
const gracePeriod = optional(number)
const paymentReply = shape({ result, gracePeriod })

/** The gateway's id of an order, which is sent back unchanged. */
const orderId = optional(id as Reader<string>)

const statusReply = shape({ result, paymentStatus: result, gracePeriod })
const unionReply = shape({ result, orderId, payUrl: optional(text) })
const octopusReply = shape({
  result,
  octopusUri: optional(text),
  orderReferenceNum: orderId,
})

const weChatOrder = {
  orderId,
  pkg: optional(text),
  appid: optional(text),
  sign: optional(text),
  partnerid: optional(text),
  prepayid: optional(text),
  noncestr: optional(text),
  timestamp: optional(id),
}
const weChatReply = shape({ result, ...weChatOrder })
export type WeChatOrderFields = Required<Omit<ValueOf<typeof weChatReply>, 'result'>>

const currentLocale = () => getLocaleCodeFromLanguageSetting(store.getState().settings.vipLanguage)

function send<Reply>(
  path: string,
  reader: Reader<Reply>,
  data: object,
  patience?: Patience,
): Promise<Reply> {
  const url = urls.paymentParkingUrl + path
  return request({ method: 'POST', url, headers: paymentParkingHeader, data }, reader, patience)
}

/** Silent, because the page shows the result of the payment, and may know it even if the answer was lost. */
const silently: Patience = { isSilent: true }

const pay = <Reply>(path: string, reader: Reader<Reply>, data: object) =>
  send(path, reader, data, silently)

const toStay = ({ memberId, carParkId, mallId, lpn }: ParkingStay) => ({
  memberId,
  carparkId: carParkId,
  mallId,
  carRegMark: lpn,
})

/** The car parks' payment gateway, which also stores the members' cards. */
export const parkingGateway = {
  getRegisteredCardList: paymentGatewayService.postRegisteredCardList,
  deleteCard: ({ memberId, cardId }: CardOfMember) =>
    send('/deleteCard', cardReply, { memberId, cardId }),
  setDefaultCard: ({ memberId, cardId }: CardOfMember) =>
    send('/setDefaultCard', cardReply, { memberId, cardId }),
  createTokenizationSession: (memberId: MemberId, cardType: CardType) =>
    send('/createTokenizationSession', tokenizationSession, {
      memberId,
      locale: currentLocale(),
      cardType,
    }),
  /** Opens the gate for a car without a fee. */
  checkoutMGPSPayment: (stay: ParkingStay) =>
    pay('/checkoutMGPSPayment', paymentReply, {
      ...toStay(stay),
      locale: currentLocale(),
    }),
  commitMGPSPayment: ({ amount, cardId, orderReference, ...stay }: CardPayment) =>
    pay('/commitMGPSPayment', paymentReply, {
      ...toStay(stay),
      amount,
      cardId,
      mgpsSession: '',
      locale: currentLocale(),
      type: 2,
      orderReference,
    }),
  checkPaymentStatus: ({ memberId, orderId }: { memberId: MemberId; orderId: string | null }) =>
    send('/checkPaymentStatus', statusReply, { memberId, orderId }, silently),
  getUnionPaymentUrl: ({ amount, locale, deviceType, ...stay }: UnionPayment) =>
    send('/startUnionPayment', unionReply, {
      ...toStay(stay),
      amount,
      locale,
      deviceType,
    }),
  startWeChatPayment: ({ amount, locale, deviceType, orderReference, ...stay }: WeChatPayment) =>
    pay('/startWeChatPayment', weChatReply, {
      ...toStay(stay),
      amount,
      locale,
      deviceType,
      orderReference,
    }),
  /** Its `result` may be the text "1". */
  startOctopusPayment: ({ amount, locale, orderReference, ...stay }: OctopusPayment) =>
    send('/startOctopusPayment', octopusReply, {
      ...toStay(stay),
      amount,
      locale,
      orderReference,
    }),
  octopusPaymentResult: ({ orderReference, octopusPaymentResult, ...stay }: OctopusResult) =>
    send('/octopusPaymentResult', paymentReply, {
      ...toStay(stay),
      orderReference,
      orderReferenceNumList: octopusPaymentResult,
    }),
}

import { getLocaleCodeFromLanguageSetting } from '@/core/language/languageCodes'
import type { MemberId } from '@/core/member/memberReplies'
import {
  autopayHeader,
  fileHeader,
  type HeaderSet,
  memberParkingHeader,
  paymentParkingHeader,
} from '@/core/requests/headers'
import { request } from '@/core/requests/request'
import { urls } from '@/core/requests/urls'
import { store } from '@/core/state'
import type { TokenizationSession } from '@/features/payment/gateway/paymentGatewayService'
import type { CardType } from '@/features/payment/gateway/paymentMethodTypes'
import type { RegisteredCard } from '@/features/payment/gateway/registeredCard'
import type { AutopayReply, CarInMall, CarPlate } from './member/memberParkingReducer'

/** Without a number the feed knows none. */
type VacancyReply = { carparks?: { available_bay?: number }[] }
type BayReply = { AvailableBay?: number | string }[]
type ChargerReply = { occupancy?: { available?: number | string } }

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

type Fee = ParkingStay & {
  amount: number | string
  /** The number of an outstanding fee's receipt. */
  orderReference: string | null
}

export type CardPayment = Fee & { cardId: RegisteredCard['cardId'] }
export type WeChatPayment = Fee & { locale: string; deviceType: string }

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

async function askGateway<Reply>(path: string, data: object): Promise<Reply> {
  const url = urls.paymentParkingUrl + path
  return request({ method: 'POST', url, headers: paymentParkingHeader, data })
}

const toStay = ({ memberId, carParkId, mallId, lpn }: ParkingStay) => ({
  memberId,
  carparkId: carParkId,
  mallId,
  carRegMark: lpn,
})

/** What a car park does not tell is no reason for an alert. */
const quietly = { ignoreStatusCheck: true, notShowTimeOutDialog: true }

/** The back ends of the car parks. */
export const parkingService = {
  async getParkingVacancy(url: string, headers: HeaderSet): Promise<VacancyReply> {
    return request({ method: 'GET', url, headers }, quietly)
  },
  async getAvailableBay(url: string): Promise<BayReply> {
    return request({ method: 'GET', url, headers: fileHeader })
  },
  async getEvCharger(siteId: number, timestamp: number, sign: string): Promise<ChargerReply> {
    const query = `siteID=${siteId}&timestamp=${timestamp}&sign=${sign}`
    const url = `${urls.evChargerBaseUrl}?${query}`
    return request({ method: 'GET', url, headers: fileHeader }, quietly)
  },
  async getCarPlateList(memberToken: string): Promise<{ lpnList?: CarPlate[] }> {
    const url = `${urls.carParkingContactlessUrl}/licensePlateList`
    return request({ method: 'POST', url, headers: memberParkingHeader(), data: { memberToken } })
  },
  /** The member's cars that the car parks know by their plates. */
  async getContactlessParkingInfo(memberToken: string): Promise<{ carList?: CarInMall[] }> {
    const url = `${urls.carParkingContactlessUrl}/parkingInfo`
    return request({ method: 'POST', url, headers: memberParkingHeader(), data: { memberToken } })
  },
  async getAutopayStatus(memId: MemberId, verifytoken: string): Promise<AutopayReply> {
    const url = `${urls.autopayParkingURL}/AppCheckStatus`
    return request({ method: 'POST', url, headers: autopayHeader, data: { memId, verifytoken } })
  },
  async setAutopayStatus(
    memId: MemberId,
    verifytoken: string,
    Autopay: 0 | 2,
  ): Promise<Pick<AutopayReply, 'FA'>> {
    const url = `${urls.autopayParkingURL}/AppUpdateStatus`
    const data = { memId, verifytoken, Autopay }
    // The service asks the card's bank first.
    const options = { customTimeout: 120_000 }
    return request({ method: 'POST', url, headers: autopayHeader, data }, options)
  },
  /** Lets the car parks know of a new setting. */
  async updateAutopayStatus(memId: MemberId, verifytoken: string): Promise<unknown> {
    const url = `${urls.autopayParkingURL}/AppUpdateStatus`
    const data = { memId, verifytoken, update: 1 }
    return request({ method: 'POST', url, headers: autopayHeader, data })
  },

  // The payment gateway, which also keeps the members' cards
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
    askGateway<GatewayReply<Grace>>('/checkoutMGPSPayment', {
      ...toStay(stay),
      locale: currentLocale(),
    }),
  commitMGPSPayment: ({ amount, cardId, orderReference, ...stay }: CardPayment) =>
    askGateway<GatewayReply<Grace>>('/commitMGPSPayment', {
      ...toStay(stay),
      amount,
      cardId,
      mgpsSession: '',
      locale: currentLocale(),
      type: 2,
      orderReference,
    }),
  checkPaymentStatus: ({ memberId, orderId }: { memberId: MemberId; orderId: string | null }) =>
    askGateway<GatewayReply<Grace & { paymentStatus: number }>>('/checkPaymentStatus', {
      memberId,
      orderId,
    }),
  startWeChatPayment: ({ amount, locale, deviceType, orderReference, ...stay }: WeChatPayment) =>
    askGateway<GatewayReply<WeChatOrderFields>>('/startWeChatPayment', {
      ...toStay(stay),
      amount,
      locale,
      deviceType,
      orderReference,
    }),
}

import type { ReportedCar } from '@/core/database/parkingInfo'
import { getLanguageCodeFromLanguageSetting } from '@/core/language/languageCodes'
import type { MemberId } from '@/core/member/memberReplies'
import { memberUrl } from '@/core/member/memberUrl'
import {
  memberParkingHeader,
  memberProfileHeader,
  pushNotificationHeader,
} from '@/core/requests/headers'
import { type Patience, request, type ResponseEnvelope } from '@/core/requests/request'
import { urls } from '@/core/requests/urls'
import { store } from '@/core/state'

/** A plate that the member has registered. */
export type CarPlate = {
  lpn: string
  /** The car parks know the car. */
  validationSts?: boolean
}

export type ParkingInfoReply = {
  /** 0 for answered. */
  status?: number
  carList?: ReportedCar[]
  errorMessage?: string
}

/** The card with which a car came in: 1 Octopus, 2 credit card, 3 UnionPay. */
export type ParkingCard = { cardNo?: string; cardType?: number }

type Registration = { memberId: MemberId; lpn: string; cardType: number; cardNo: string }

/** Free hours that a member can have for points or for receipts. */
export type ParkingGift = {
  giftId: number | string
  giftName?: string
  redeemBonusPoints?: { redeemBonusPointsBalance?: number }[]
  extraData?: { carParkRedeemHours?: number; carParkMinSpendingAmount?: number }
}

type GiftReservation = {
  /** The member's login. */
  token: string
  mallId: number
  carParkId: number | string
  giftId: ParkingGift['giftId'] | null
}

export type ReservedGift = {
  /** 0 for reserved; `getRedeemStatusFromCode` knows the others. */
  status?: number
  /** Until when the car parks for nothing. */
  freeHrTill?: string
}

type SpendingReservation = GiftReservation & {
  memberId: MemberId
  lpn: string
  /** The day of the receipts, as YYYY-MM-DD. */
  transactionDate: string
  /** The member's transactions that earn the gift. */
  spendingTransactionIdList: readonly (number | string)[]
  cardno?: string
  cardType?: number
  /** The contactless service knows the car. */
  validationStatus?: boolean
}

const currentLanguage = () => store.getState().settings.vipLanguage

const ask = <Reply>(url: string, data: object, patience?: Patience) =>
  request<Reply>({ method: 'POST', url, headers: memberParkingHeader(), data }, patience)

const askContactless = <Reply>(path: string, data: object, patience?: Patience) =>
  ask<Reply>(urls.carParkingContactlessUrl + path, data, patience)

const askByCard = <Reply>(path: string, data: object, patience?: Patience) =>
  ask<Reply>(urls.carParkingContactUrl + path, data, patience)

/** What became of free hours is told by the page that takes them. */
const silently: Patience = { isSilent: true }

/** The services that know the members' cars, by their plates or by the cards that opened the gates. */
export const memberCarParks = {
  getCarPlateList: (memberToken: string, patience?: Patience) =>
    askContactless<{ lpnList?: CarPlate[] }>('/licensePlateList', { memberToken }, patience),
  /** The member's cars that the car parks know by their plates. */
  getContactlessParkingInfo: (memberToken: string, patience?: Patience) =>
    askContactless<ParkingInfoReply>('/parkingInfo', { memberToken }, patience),
  getContactParkingInfo: ({ cardNo, cardType }: ParkingCard, patience?: Patience) =>
    askByCard<ParkingInfoReply>('/parkingInfo', { cardno: cardNo, cardType }, patience),
  /** A `status` of 0 is registered; a message tells what the member should know. */
  contactlessParkingRegistration: ({ memberId, lpn, cardType, cardNo }: Registration) =>
    askContactless<{ status?: number; message?: string }>('/registration', {
      memberId,
      lpn,
      cardType,
      cardno: cardNo,
    }),
  removeVehicle: ({ memberId, lpn }: Pick<Registration, 'memberId' | 'lpn'>) =>
    askContactless<unknown>('/removeVehicle', { memberId, lpn }),

  /** The free hours that a mall has for bonus points ("B") or for spending ("S"). */
  getGiftList: ({
    mallId,
    token,
    redeemType,
  }: {
    mallId: number
    token: string
    redeemType: 'B' | 'S'
  }) =>
    request<ResponseEnvelope<{ giftList?: ParkingGift[] } | null>>({
      method: 'POST',
      url: memberUrl('gift/matchedlist'),
      headers: memberProfileHeader(token),
      data: { mallId, isHotpick: false, redeemType, extraFunction: 'C', isCheckBonusPoint: false },
    }),
  contactlessGiftreservebybonuspoint: ({
    token,
    mallId,
    carParkId,
    giftId,
    carPlate,
    memberId,
  }: GiftReservation & { carPlate: string; memberId: MemberId }) =>
    askContactless<ReservedGift>(
      '/giftreservebybonuspoint',
      {
        lmsLanguage: currentLanguage(),
        memberId,
        carParkId,
        lpn: carPlate,
        lmsToken: token,
        mallId,
        giftId,
        qty: 1,
      },
      silently,
    ),
  contactGiftreservebybonuspoint: ({
    token,
    mallId,
    carParkId,
    giftId,
    cardType,
    cardNo,
  }: GiftReservation & ParkingCard) =>
    askByCard<ReservedGift>(
      '/giftreservebybonuspoint',
      {
        // This one alone knows the languages by their short codes.
        lmsLanguage: getLanguageCodeFromLanguageSetting(currentLanguage()),
        carParkId,
        cardno: cardNo,
        cardType,
        lmsToken: token,
        mallId,
        giftId,
        qty: 1,
      },
      silently,
    ),
  parkingReceiptUploadGiftReserveBySpending({
    memberId,
    lpn,
    token,
    cardno,
    cardType,
    validationStatus,
    ...reservation
  }: SpendingReservation): Promise<ReservedGift> {
    const { carParkId, mallId, giftId, transactionDate, spendingTransactionIdList } = reservation
    const gift = {
      lmsLanguage: currentLanguage(),
      carParkId,
      lmsToken: token,
      mallId,
      giftId,
      transactionDate,
      spendingTransactionIdList,
    }
    const path = '/giftreservebyspending'
    return validationStatus === true
      ? askContactless(path, { ...gift, memberId, lpn }, silently)
      : askByCard(path, { ...gift, cardno, cardType }, silently)
  },

  /** Lets the push back end tell a driver how far the car is charged. */
  evChargingReg: (memberId: MemberId, token: string | null, lang: string) =>
    request<unknown>({
      method: 'POST',
      url: `${urls.pushBaseUrl}/${lang}/evChargingReg`,
      headers: pushNotificationHeader,
      data: { memberId, token },
    }),
}

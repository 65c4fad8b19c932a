import { adobeAnalytics } from '@/platform/adobeAnalytics'
import { firebaseAnalytics } from '@/platform/firebaseAnalytics'
import { attempt } from './attempt'

type Grouped<Group extends string, Field extends string> = `${Group}.${Field}`

/** The fields of a report, without their common prefix. */
export type ContextField =
  | 'action.event'
  | Grouped<
      'content',
      | 'pageName'
      | 'siteSection'
      | 'mallName'
      | 'mallId'
      | 'subSection1'
      | 'subSection2'
      | 'bannerName'
      | 'bannerOrder'
      | 'bannerType'
      | 'bannerStatus'
      | 'entryPoint'
      | 'bubbleOrder'
      | 'stickyTabName'
      | 'offerID'
      | 'eventID'
      | 'filterDetails'
      | 'preference'
      | 'remindticket'
      | 'enableauto'
      | 'cardType'
      | 'paymentCode'
      | 'pointDollar'
    >
  | Grouped<'contents', 'catID' | 'articleID' | 'articleTitle'>
  | Grouped<'user', 'memberID' | 'loginStatus' | 'deviceID' | 'numberofPeopleQueue'>
  | Grouped<'merchant', 'merchantID' | 'merchantName' | 'bookingID'>
  | Grouped<'rewards', 'rewardType' | 'rewardID' | 'rewardName' | 'featuredReward'>
  | Grouped<'payment', 'paymentType' | 'redeemMethod'>
  | Grouped<'external.campaign', 'source' | 'medium' | 'name'>
  | 'brandId'
  | 'brandName'
  | 'brandCategory'
  | 'brandCategoryID'
  | 'eventId'
  | 'eventName'
  | 'eventOrder'
  | 'offerId'
  | 'offerName'
  | 'offerOrder'
  | 'featureCategory'
  | 'featureCategoryID'

/** `user.memberID` is "undefined" for a guest, and `content.mallId` "0" for all malls. */
export type ContextData = { [Field in ContextField as `qeloMall.theVantor.${Field}`]?: string }

/** What the delivery of a push message reports. */
type DeliveryData = { broadlogId: string; deliveryId: string; action: string }

/** The campaign that led a member here, as its link names it. Sent with the next page view only. */
export type CampaignData = {
  campaignsource?: string
  campaignmedium?: string
  campaignname?: string
}

/** What the article pages report, and what the app reports about them. */
type ArticleData = Record<`digitalData.${string}`, string>

type Data = ContextData | DeliveryData | ArticleData | null | undefined

function sendWithData(data: Data, send: (data: Record<string, string>) => void) {
  if (data && Object.keys(data).length > 0) attempt(() => send(data))
}

export const AdobeService = {
  trackPage(name: string, contextData: Data) {
    sendWithData(contextData, data => adobeAnalytics.trackState(name, data))
  },
  trackAction(name: string, contextData: Data) {
    sendWithData(contextData, data => adobeAnalytics.trackAction(name, data))
  },
}

/** Reports on the next turn of the event loop, so that no tap waits for it or fails with it. */
export const reportLater = (report: () => void) => void setTimeout(() => attempt(report), 0)

export const FirebaseService = {
  /** `value` is the member id and the event's details, joined by "_". */
  logEvent(name: string, value?: string | number | null) {
    reportLater(() =>
      firebaseAnalytics.logEvent(name, { MemberID: value ? String(value) : 'undefined' }),
    )
  },
  logScreen(name: string) {
    reportLater(() => firebaseAnalytics.logScreenView({ screen_name: name, screen_class: name }))
  },
}

/** The topics of the server log. */
export const logEventCodes = {
  ALLOW_NOTIFICATION_LOCATION_TOUCH_ID: 5,
  HOME_BANNER_CLICK: 7,
  FOOD_ORDER_LIST: 9,
  FOOD_ORDER_HISTORY: 10,
  FOOD_ORDER_DETAIL: 11,
  FOOD_ORDER_SHOP: 12,
} as const

/** There is no server for this log at present: the calls are accepted, and nothing is sent. */
export const logService = {
  log(_code: number, ..._values: unknown[]) {},
}

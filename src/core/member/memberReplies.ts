import {
  anything,
  flag,
  id,
  list,
  named,
  number,
  optional,
  or,
  type Reader,
  shape,
  text,
  type ValueOf,
} from '@/core/requests/readers'

// What the member service's replies hold in their `content`.

export type MemberId = ValueOf<typeof id>

/** Points that expire together. */
const pointBalance = shape({ balance: number, expiryDate: or(text, '') })
export type PointBalance = ValueOf<typeof pointBalance>

export const memberProfile = shape({
  memberId: id,
  phonePrefix: or(text, ''),
  phone: or(text, ''),
  /** English names. Members need not have given all of their names. */
  firstNameLang1: optional(text),
  lastNameLang1: optional(text),
  /** Chinese names. */
  firstNameLang2: optional(text),
  lastNameLang2: optional(text),
  /** The salutation, counted from 1. */
  title: optional(id),
  age: optional(number),
  birthMonth: optional(number),
  email: optional(text),
  /** The region, as `masterDataId` of the lists of master data. */
  country: optional(number),
  city: optional(number),
  district: optional(number),
  subDistrict: optional(number),
  defaultLanguage: optional(id),
  membershipSchemeIdList: optional(list(id)),
  bonusPointsBalance: or(list(pointBalance), []),
})
export type MemberProfile = ValueOf<typeof memberProfile>

const masterDataEntry = shape({
  masterDataId: number,
  parentId: or(number, null),
  nameLang1: or(text, ''),
  nameLang2: or(text, ''),
  nameLang3: or(text, ''),
})
export type MasterDataEntry = ValueOf<typeof masterDataEntry>

/** Numbered lists: 9 countries, 8 cities, 7 districts, 19 sub-districts, and more. */
export const masterData = named(list(masterDataEntry))
export type MasterData = ValueOf<typeof masterData>

export const firstLogin = shape({ result: or(flag, false), fromMallId: optional(number) })
export type FirstLogin = ValueOf<typeof firstLogin>

/** A mall of the member service, which knows fewer malls than the catalogue. */
export const memberMall = shape({
  mallId: number,
  nameLang1: or(text, ''),
  nameLang2: or(text, ''),
  nameLang3: or(text, ''),
  mallType: or(text, ''),
  logo: or(text, ''),
  contactEmail: or(text, ''),
  mallPhone: or(text, ''),
})
export type MemberMall = ValueOf<typeof memberMall>

export const memberShopCategory = shape({ shopCategoryId: optional(id), name: text })
export type MemberShopCategory = ValueOf<typeof memberShopCategory>

export const memberShop = shape({
  shopId: id,
  shopName: text,
  isCinema: or(flag, false),
  joinMemberPromotionPlan: or(flag, false),
})
export type MemberShop = ValueOf<typeof memberShop>

/** Kept as they come, for the cards of rewards. */
const rewardList = optional(list(named(anything)))
/** The rewards of each shop, by its id. */
export const shopRewards = named(
  shape({ couponShopRewardViewList: rewardList, giftShopRewardViewList: rewardList }),
)
export type ShopRewards = ValueOf<typeof shopRewards>

export const uploadedImage = shape({
  /** The name to send back in later calls. */
  path: text,
  url: or(text, ''),
})
export type UploadedImage = ValueOf<typeof uploadedImage>

const transactionReceipt = shape({
  shopName: or(text, ''),
  receiptDate: or(text, ''),
  createDate: or(text, ''),
  mallLogo: optional(text),
  amount: or(number, 0),
})

export const spendingTransaction = shape({
  spendingTransactionId: id,
  /** Waiting, approved or rejected. */
  status: text as Reader<'W' | 'A' | 'R'>,
  amount: or(id, ''),
  createDate: or(text, ''),
  approvalDate: optional(text),
  earnedPoints: or(id, ''),
  approvedReason: optional(text),
  rejectReason: optional(text),
  rejectReasonName: optional(text),
  receiptList: or(list(transactionReceipt), []),
  claimedFreeParking: optional(flag),
})
export type SpendingTransaction = ValueOf<typeof spendingTransaction>

export const pointsTransaction = shape({
  bonusPointsTransactionId: or(id, ''),
  action: or(text, ''),
  /** Positive for points added. */
  points: number,
  createDate: or(text, ''),
  /** 0 or less for no mall. */
  mallId: or(number, 0),
  mallLogoUrl: optional(text),
  adjustReasonName: optional(text),
  matchedRulesJson: optional(shape({ extraOffer: optional(list(shape({ objectName: text }))) })),
})
export type PointsTransaction = ValueOf<typeof pointsTransaction>

export const recognisedReceipt = shape({
  /** Missing until the receipt has been recognised. */
  ocrId: optional(id),
  mallId: optional(id),
  shopId: optional(id),
  /** Begins with the date as YYYY-MM-DD. */
  receiptDate: optional(text),
  /** The picture could not be read. */
  retryFlag: optional(flag),
})
export type RecognisedReceipt = ValueOf<typeof recognisedReceipt>

/** The partner sign-on's answer, which has no envelope; a refusal has a `statusCode`. */
export const ssoSession = shape({
  statusCode: optional(id),
  message: optional(text),
  memberId: optional(id),
  sessionToken: optional(text),
})
export type SsoSession = ValueOf<typeof ssoSession>

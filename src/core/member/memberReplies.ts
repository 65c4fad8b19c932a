/** What the member service's replies hold in their `content`. */

/** The member number. */
export type MemberId = string | number

/** Points that expire together. */
export type PointBalance = { balance: number; expiryDate: string }

export type MemberProfile = {
  memberId: MemberId
  phonePrefix: string
  phone: string
  /** English names. Members need not have given all of their names. */
  firstNameLang1?: string | null
  lastNameLang1?: string | null
  /** Chinese names. */
  firstNameLang2?: string | null
  lastNameLang2?: string | null
  /** The salutation, counted from 1. */
  title?: string | number | null
  age?: number | null
  birthMonth?: number | null
  email?: string | null
  /** The region, as `masterDataId` of the lists of master data. */
  country?: number | null
  city?: number | null
  district?: number | null
  subDistrict?: number | null
  defaultLanguage: string | number
  memberLevelId: number
  membershipSchemeIdList?: (string | number)[]
  bonusPointsBalance: PointBalance[]
}

export type MasterDataEntry = {
  masterDataId: number
  parentId: number | null
  nameLang1: string
  nameLang2: string
  nameLang3: string
}

/** Numbered lists: 9 countries, 8 cities, 7 districts, 19 sub-districts, and more. */
export type MasterData = Record<string, MasterDataEntry[]>

export type FirstLogin = { result: boolean; fromMallId: number }

/** A mall of the member service, which knows fewer malls than the catalogue. */
export type MemberMall = {
  mallId: number
  nameLang1: string
  nameLang2: string
  nameLang3: string
  mallType: string
  logo: string
  contactEmail: string
  mallPhone: string
}

export type MemberShopCategory = { name: string }

export type MemberShop = {
  shopId: number
  shopName: string
  isCinema: boolean
  joinMemberPromotionPlan: boolean
}

/** The rewards of each shop, by its id. */
export type ShopRewards = Record<
  string,
  { couponShopRewardViewList?: unknown[]; giftShopRewardViewList?: unknown[] }
>

export type UploadedImage = {
  /** The name that later calls send back. */
  path: string
  url: string
}

export type TransactionReceipt = {
  shopName: string
  receiptDate: string
  createDate: string
  mallLogo: string
  amount: number
}

export type SpendingTransaction = {
  spendingTransactionId: number
  /** Waiting, approved or rejected. */
  status: 'W' | 'A' | 'R'
  amount: string | number
  createDate: string
  approvalDate: string | null
  earnedPoints: string | number
  approvedReason: string | null
  rejectReason: string | null
  rejectReasonName: string | null
  receiptList: TransactionReceipt[]
  claimedFreeParking?: boolean
}

export type PointsTransaction = {
  bonusPointsTransactionId: string | number
  action: string
  /** Positive for points added. */
  points: number
  createDate: string
  /** 0 or less for no mall. */
  mallId: number
  mallLogoUrl: string | null
  adjustReasonName: string | null
  matchedRulesJson: { extraOffer?: { objectName: string }[] } | null
}

export type RecognisedReceipt = {
  /** Missing until the receipt is read. */
  ocrId?: string | number
  mallId?: string | number
  shopId?: string | number
  /** Begins with the date as YYYY-MM-DD. */
  receiptDate?: string
  /** The picture could not be read. */
  retryFlag?: boolean
}

/** The partner sign-on's answer, which is no envelope; a refusal carries a `statusCode`. */
export type SsoSession = {
  statusCode?: string | number
  message?: string
  memberId?: MemberId
  sessionToken?: string
}

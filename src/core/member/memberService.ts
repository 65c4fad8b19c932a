import { fetchJson } from '@/core/requests/fetchJson'
import {
  type HeaderSet,
  memberProfileHeader,
  memberProfileImageHeader,
  membersHeader,
  ocrUploadHeader,
} from '@/core/requests/headers'
import { createPhotoForm } from '@/core/requests/photoForm'
import { type Patience, request, type ResponseEnvelope } from '@/core/requests/request'
import { urls } from '@/core/requests/urls'
import { getMemberId } from '@/core/session/session'
import type { MemberProfileReply } from '@/core/session/sessionState'
import type {
  FirstLogin,
  MasterData,
  MemberId,
  MemberMall,
  MemberProfile,
  MemberShop,
  MemberShopCategory,
  PointsTransaction,
  RecognisedReceipt,
  ShopRewards,
  SpendingTransaction,
  SsoSession,
  UploadedImage,
} from './memberReplies'
import { memberUrl } from './memberUrl'

/** How many transactions a history holds at most. */
const HISTORY_LENGTH = 100

type Envelope<Content> = Promise<ResponseEnvelope<Content>>
type Title = MemberProfile['title']
/** A place by its `masterDataId`; the empty text stands for none. */
type PlaceId = number | ''

const post = <Reply>(url: string, headers?: HeaderSet, data?: object) =>
  request<Reply>({ method: 'POST', url, headers, data })

/** The client of the member and rewards service. Each call answers with the reply as it came. */
export const memberService = {
  login(phonePrefix: string, phone: string, password: string): Envelope<string> {
    return post(memberUrl('member/login'), membersHeader, { phonePrefix, phone, password })
  },
  forgotPassword(phonePrefix: string, phone: string, email: string): Envelope<unknown> {
    return post(memberUrl('member/forgotpassword'), membersHeader, { phonePrefix, phone, email })
  },
  changePassword(token: string, oldPassword: string, newPassword: string): Envelope<unknown> {
    const body = { oldPassword, newPassword }
    return post(memberUrl('member/changepassword'), memberProfileHeader(token), body)
  },
  checkFirstLogin(token: string): Envelope<FirstLogin | null> {
    const url = memberUrl('member/checkmemberfirstlogin')
    return post(url, memberProfileHeader(token), { applyCheck: true })
  },
  /** Asks the partner sign-on service, which wants the partner's key beside the member's signature. */
  authSSO(token: string, apiKey: string, appId: string): Promise<SsoSession> {
    const headers = { ...memberProfileHeader(token), 'x-api-key': apiKey, 'x-app-id': appId }
    return post(`${urls.ssoBaseUrl}v1/session`, headers, { userToken: token })
  },

  memberProfile(token: string, patience?: Patience): Promise<MemberProfileReply> {
    const url = `${urls.awsApiGateway}member/memberProfile`
    return request({ method: 'POST', url, headers: memberProfileHeader(token) }, patience)
  },
  loginVerifyToken(vid: MemberId): Promise<{ verifytoken?: string }> {
    return post(`${urls.homeFreshUrl}/login`, undefined, { vid })
  },
  logoutVerifyToken(vid: MemberId, verifytoken: string): Promise<unknown> {
    return post(`${urls.homeFreshUrl}/logout`, undefined, { vid, verifytoken })
  },
  masterData(): Promise<MasterData> {
    return post(memberUrl('masterdata.json'), membersHeader)
  },
  editUserProfile(
    token: string,
    title: Title,
    email: string,
    subDistrict: PlaceId | undefined,
    district: PlaceId | undefined,
    city: number | undefined,
    country: number | undefined,
    defaultLanguage: MemberProfile['defaultLanguage'],
  ): Envelope<unknown> {
    const region = { subDistrict, district, city, country }
    const body = { title, email, ...region, referrer: '', defaultLanguage }
    return post(memberUrl('member/editprofile'), memberProfileHeader(token), body)
  },
  editUserProfileName(
    token: string,
    firstNameLang1?: string,
    firstNameLang2?: string,
    lastNameLang1?: string,
    lastNameLang2?: string,
    country?: number,
    city?: number,
    district?: PlaceId,
    subDistrict?: PlaceId,
    title?: Title,
    age?: string | number,
    birthdayMonth?: string | number,
    email?: string,
  ): Envelope<unknown> {
    const names = { firstNameLang1, firstNameLang2, lastNameLang1, lastNameLang2 }
    const region = { country, city, district, subDistrict }
    const body = { ...names, ...region, title, age, birthdayMonth, email }
    return post(memberUrl('member/editprofilename'), memberProfileHeader(token), body)
  },
  /** Whether the member belongs to a membership scheme. */
  checkMembership(
    profile: MemberProfileReply | null | undefined,
    schemeId: string | number,
  ): boolean {
    return profile?.content?.membershipSchemeIdList?.includes(schemeId) ?? false
  },

  getMallList(): Envelope<{ mallList: MemberMall[] }> {
    return post(memberUrl('mall/list'), membersHeader)
  },
  getShopCategoryList(mallId: number): Envelope<{ shopCategoryList: MemberShopCategory[] }> {
    return post(memberUrl('shopcategory/list'), membersHeader, { mallId })
  },
  getShopList(
    mallId: number,
    shopCategoryId?: string | number | null,
  ): Envelope<{ shopList: MemberShop[] }> {
    return post(memberUrl('shop/list'), membersHeader, { mallId, shopCategoryId })
  },
  getShopRewardList(mallId: number): Envelope<{ shopId: ShopRewards[] }> {
    return post(memberUrl('shop/rewardlist'), membersHeader, { mallId, memberId: getMemberId() })
  },

  async imageUpload(token: string, fileUri: string): Envelope<UploadedImage[]> {
    // Fetch writes the type itself, with the boundary between the form's parts.
    const { 'Content-Type': _, ...fields } = memberProfileImageHeader(token)
    const headers = Object.entries(fields).map(([name, value]): [string, string] => [
      name,
      `${value}`,
    ])
    const body = await createPhotoForm(fileUri)
    return fetchJson(memberUrl('upload'), { method: 'POST', headers, body })
  },
  uploadReceiptSpending(
    token: string,
    mallId: number,
    transactionDate: string,
    receiptList: readonly object[],
    paymentTypeId?: string | number,
  ): Envelope<{ submittedTransactionId: string | number }> {
    const channel = 'Qelo Mall App'
    const body = { mallId, transactionDate, receiptList, channel, paymentTypeId }
    return post(memberUrl('spending/receiptupload'), memberProfileHeader(token), body)
  },
  getReceiptStatus(
    token: string,
  ): Envelope<{ memberSpendingTransactionList: SpendingTransaction[] }> {
    const body = { numberOfLastRecord: HISTORY_LENGTH }
    return post(memberUrl('member/transactionhistory'), memberProfileHeader(token), body)
  },
  getTodayReceiptStatusByMallId(
    token: string,
    mallId: number,
  ): Envelope<{ memberSpendingTransactionList: SpendingTransaction[] }> {
    const body = { numberOfLastRecord: HISTORY_LENGTH, todayOnly: true, mallId }
    return post(memberUrl('member/transactionhistory'), memberProfileHeader(token), body)
  },
  fetchActivityHistory(
    lang: string,
    token: string,
  ): Envelope<{ memberBonusTransactionList?: PointsTransaction[] }> {
    const body = { numberOfLastRecord: HISTORY_LENGTH }
    return post(memberUrl('member/bonuspointhistory', lang), memberProfileHeader(token), body)
  },
  getOCRId(token: string, receiptImagePath: string): Envelope<{ ocrId?: string | number } | null> {
    return post(memberUrl('ocr/upload'), ocrUploadHeader(token), { receiptImagePath })
  },
  getOCRResult(ocrId: string | number): Envelope<RecognisedReceipt | null> {
    return post(memberUrl('ocr/result'), membersHeader, { ocrId })
  },
}

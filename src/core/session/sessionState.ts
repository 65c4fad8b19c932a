import type { LanguageCode, LongLanguageCode } from '@/core/language/languageCodes'
import type { FirstLogin, MemberProfile, SsoSession } from '@/core/member/memberReplies'
import type { ResponseEnvelope } from '@/core/requests/request'

/**
 * The slices that requests need, whoever sends them. Their reducers live with the account and
 * the home page; these are their types.
 */
export type LoginInfoState = {
  /** The whole reply; its content is the member's token. */
  login: ResponseEnvelope<string> | null
  isLoading: boolean
  firstLogin: boolean | null
  isFirstLoginLoading: boolean
  firstLoginData: FirstLogin | null
  error: unknown
  /** Write-only. */
  ssoInfo: SsoSession | null
  /** Write-only. */
  isSSOLoading: boolean
}

export type MemberProfileReply = ResponseEnvelope<MemberProfile>

export type MemberProfileState = {
  memberProfile: MemberProfileReply | null
  /** What was saved since the profile was asked for that is on its way: it may not know of it yet. */
  savedMeanwhile?: Partial<MemberProfile>
  isLoading: boolean
  error: unknown
}

export type VerifyTokenState = {
  /** The mall-content service's token of the member. */
  verifyToken: string | null
  isLoading: boolean
  /** Write-only. */
  error: unknown
}

export type SettingsState = {
  language: LanguageCode
  /** The same language in the member service's code. */
  vipLanguage: LongLanguageCode
  /** Write-only. */
  isLoading: boolean
  /** Write-only. */
  isCheckDone: boolean
  /** Write-only. */
  error: unknown
  isAllowNotification: boolean
}

declare module '@/core/state' {
  interface AppState {
    loginInfo: LoginInfoState
    memberProfile: MemberProfileState
    verifyToken: VerifyTokenState
    settings: SettingsState
  }
}

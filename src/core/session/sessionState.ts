import type { LanguageCode, LongLanguageCode } from '@/core/language/languageCodes'
import type { FirstLogin, MemberProfile, SsoSession } from '@/core/member/memberReplies'
import type { ResponseEnvelope } from '@/core/requests/request'

/** The types of the slices that requests need. Their reducers belong to the account and the home page. */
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
  /** Changes saved while the profile is being loaded, as the answer may not contain them yet. */
  savedMeanwhile?: Partial<MemberProfile>
  isLoading: boolean
  error: unknown
}

export type VerifyTokenState = {
  /** The member's token for the mall-content service. */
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

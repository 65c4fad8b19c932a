import { i18n } from '@/core/language/i18n'
import { getLanguageCodeFromLanguageSetting } from '@/core/language/languageCodes'
import { settle } from '@/core/links/linkHandler'
import { segmentsOf } from '@/core/links/linkPath'
import { openWebPage } from '@/core/links/openLink'
import { getUrlWithSearchParams } from '@/core/requests/webPageParameters'
import { getMemberId } from '@/core/session/session'
import { store } from '@/core/state'

/** Whom a comment is for: a mall, or the loyalty programme. */
const receivers = {
  mall: { mallType: 'mall', title: 'more_suggest_mall' },
  programme: { mallType: 'theVantor', title: 'more_suggest_thevantor' },
} as const

function getFormAddress(): string {
  const { aboutUs, settings } = store.getState()
  const forms = aboutUs.aboutUs?.comment_form_webview?.[0]?.comment_form_webview
  if (!forms) throw new Error('There are no comment forms.')
  return forms[getLanguageCodeFromLanguageSetting(settings.vipLanguage)]
}

/** Fails as long as the forms are not known. */
export async function openCommentForm(receiver: keyof typeof receivers, mallId?: string) {
  const form = getFormAddress()
  const { mallType, title } = receivers[receiver]
  const memberId = getMemberId()
  const webUrl = getUrlWithSearchParams(form, [
    ...(mallId ? [{ paramName: 'mid', paramValue: mallId }] : []),
    { paramName: 'mallType', paramValue: mallType },
    ...(memberId ? [{ paramName: 'vipNum', paramValue: String(memberId) }] : []),
  ])
  await openWebPage({ title: i18n.t(title), webUrl, enableJSAlert: true })
}

/** Opens the comment form of a mall or of the programme. */
export async function handleRedirectComment(path: string, receiver: keyof typeof receivers) {
  const [mallId] = segmentsOf(path)
  await settle()
  await openCommentForm(receiver, mallId)
}

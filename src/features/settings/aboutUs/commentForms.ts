import { alertDialog } from '@/core/alertDialog'
import { i18n } from '@/core/language/i18n'
import { getLanguageCodeFromLanguageSetting } from '@/core/language/languageCodes'
import { type Finding, type LinkContext, settle } from '@/core/links/linkHandler'
import { segmentsOf } from '@/core/links/linkPath'
import { findWebPage } from '@/core/links/openLink'
import { getUrlWithSearchParams } from '@/core/requests/webPageParameters'
import { answered } from '@/core/runWorkers'
import { getMemberId } from '@/core/session/session'
import { store } from '@/core/state'
import { aboutUsActions } from './aboutUsActions'

const receivers = {
  mall: { mallType: 'mall', title: 'more_suggest_mall' },
  programme: { mallType: 'theVantor', title: 'more_suggest_thevantor' },
} as const

/** The forms are loaded at the start of the app, which may have failed. */
async function loadMissingForms() {
  const { aboutUs } = store.getState().aboutUs
  if (!aboutUs) await answered(store.dispatch(aboutUsActions.requestAboutUs()))
}

function getFormAddress(): string {
  const { aboutUs, settings } = store.getState()
  const forms = aboutUs.aboutUs?.comment_form_webview?.[0]?.comment_form_webview
  const form = forms?.[getLanguageCodeFromLanguageSetting(settings.vipLanguage)]
  if (!form) {
    alertDialog(i18n.t('txt_error'), i18n.t('err_open_link'))
    throw new Error('There are no comment forms.')
  }
  return form
}

/** If the address can't be loaded, this shows an alert and throws. `load` covers the screen meanwhile. */
async function findCommentForm(
  receiver: keyof typeof receivers,
  mallId?: string,
  load: LinkContext['load'] = work => work(),
): Promise<Finding> {
  await load(loadMissingForms)
  const form = getFormAddress()
  const { mallType, title } = receivers[receiver]
  const memberId = getMemberId()
  const webUrl = getUrlWithSearchParams(form, [
    ...(mallId ? [{ paramName: 'mid', paramValue: mallId }] : []),
    { paramName: 'mallType', paramValue: mallType },
    ...(memberId ? [{ paramName: 'vipNum', paramValue: String(memberId) }] : []),
  ])
  return findWebPage({ title: i18n.t(title), webUrl, enableJSAlert: true })
}

export async function openCommentForm(receiver: keyof typeof receivers, mallId?: string) {
  const open = await findCommentForm(receiver, mallId)
  open()
}

export async function handleRedirectComment(
  path: string,
  receiver: keyof typeof receivers,
  { load }: LinkContext,
) {
  const [mallId] = segmentsOf(path)
  await settle()
  return findCommentForm(receiver, mallId, load)
}

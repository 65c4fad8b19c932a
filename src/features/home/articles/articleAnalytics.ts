/*
 * Sends usage events of the article pages to Firebase and Adobe, marked with the member's id or,
 * without one, the text "undefined". A report from a page is checked, merged with what the app
 * knows about the reader and the campaign, and then sent as a page view or an action.
 */
import { getLanguageCodeFromLanguageSetting } from '@/core/language/languageCodes'
import { AdobeService, type CampaignData, FirebaseService } from '@/core/reports/analytics'
import { getMemberId } from '@/core/session/session'
import { store } from '@/core/state'
import type { PageEvent } from '@/ui/browser/pageMessages'

const SITE_SECTION = 'digitalData.page.category.siteSection'

const getMemberText = () => String(getMemberId() ?? 'undefined')

export function sendFirebaseAnalytic(eventName: string, value: string) {
  FirebaseService.logEvent(eventName, `${getMemberText()}_${value}`)
}

/** Forwards the reports of an article page, together with data of the reader. */
export function handleAdobeAnalyticsObject(
  { adobeAnalyticsType, eventName, eventParams }: PageEvent,
  takeCampaign: () => CampaignData | null,
) {
  if (!adobeAnalyticsType || !eventName || typeof eventParams !== 'object') return
  // The section and the member's id stand after the spread, so they win over values of the same
  // name from the page.
  const hit: Record<string, string> = {
    ...eventParams,
    [SITE_SECTION]: String(eventParams[SITE_SECTION]),
    'digitalData.user.memberID': getMemberText(),
  }
  if (eventName === 'article_listing' || eventName === 'article_details') {
    const { vipLanguage } = store.getState().settings
    hit['digitalData.user.loginStatus'] = getMemberId() ? 'logged-in' : 'not logged-in'
    hit['digitalData.page.pageInfo.language'] = getLanguageCodeFromLanguageSetting(vipLanguage)
  }
  // Asked for only once a report has passed the check above, so a dropped report never takes the
  // campaign.
  const campaign = takeCampaign()
  if (campaign) {
    hit['qeloMall.theVantor.external.campaign.source'] = campaign.campaignsource ?? ''
    hit['qeloMall.theVantor.external.campaign.medium'] = campaign.campaignmedium ?? ''
    hit['qeloMall.theVantor.external.campaign.name'] = campaign.campaignname ?? ''
  }
  if (adobeAnalyticsType === 'page') AdobeService.trackPage(eventName, hit)
  else if (adobeAnalyticsType === 'action') AdobeService.trackAction(eventName, hit)
}

import { getMallNameByMallId } from '@/core/database/mallName'
import { i18n } from '@/core/language/i18n'
import { getMemberId } from '@/core/session/session'
import { ALL_MALL } from '@/core/values/mallIds'
import { AdobeService, type CampaignData, type ContextData, type ContextField } from './analytics'
import { attempt } from './attempt'

/** The details of a report, by the names of their fields without the common prefix. */
type Details = { [Field in ContextField]?: string | number } & {
  /** Reported as `content.mallId`; 1 stands for all malls. */
  mallId?: number
}

function describeMall(mallId: number) {
  const isAllMalls = mallId === ALL_MALL
  return {
    'content.mallName': isAllMalls ? i18n.t('txt_all_malls') : getMallNameByMallId(mallId),
    'content.mallId': isAllMalls ? '0' : mallId,
  }
}

/** The campaign whose link led to a page. */
export const describeCampaign = (campaign?: CampaignData | null) =>
  campaign && {
    'external.campaign.source': campaign.campaignsource ?? '',
    'external.campaign.medium': campaign.campaignmedium ?? '',
    'external.campaign.name': campaign.campaignname ?? '',
  }

function describe({ mallId, ...fields }: Details): ContextData {
  const all = {
    'user.memberID': getMemberId(),
    ...(mallId !== undefined && describeMall(mallId)),
    ...fields,
  }
  const entries = Object.entries(all).map(([field, value]) => [
    `qeloMall.theVantor.${field}`,
    String(value),
  ])
  return Object.fromEntries(entries) as ContextData
}

/**
 * Reports that a page is seen, and by whom. Details replace the values that are sent by default:
 *
 *     trackPageView('locker_list', { mallId: selectedMall })
 *     trackPageView('locker_detail', { 'content.pageName': 'lockers', brandId })
 */
export function trackPageView(name: string, details: Details = {}) {
  attempt(() => {
    const loginStatus = getMemberId() ? 'logged-in' : 'not logged-in'
    const view = { 'action.event': 'Pageview', 'content.pageName': name }
    const context = describe({ ...view, 'user.loginStatus': loginStatus, ...details })
    AdobeService.trackPage(name, context)
  })
}

/** Reports an action, and who did it: `trackClick('locker_open_click', { mallId })`. */
export function trackClick(name: string, details: Details = {}) {
  attempt(() => AdobeService.trackAction(name, describe({ 'action.event': name, ...details })))
}

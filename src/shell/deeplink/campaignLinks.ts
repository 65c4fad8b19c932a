import { FIRST_TAB_INDEX } from '@/core/appConstants'
import { NavigationService } from '@/core/navigation'
import {
  getPointCashRewardId,
  getPointCashRewardTypeByPointCashRewardId as getRewardType,
} from '@/features/rewards/pointCashRewardUtil'
import { handleAdvertorialDeepLink } from './articleLinks'
import { type LinkContext, settle } from './linkHandler'
import { segmentsOf } from './linkPath'
import { handleUpdateMallIdFromDeeplink } from './mallSwitch'
import { findReward, LIST_DELAY } from './rewardLinks'

const toCampaignData = ([campaignsource, campaignmedium, campaignname]: string[]) => ({
  campaignsource,
  campaignmedium,
  campaignname,
})

/**
 * Links of campaigns end with the campaign's source, medium and name, which the page that they open
 * reports with its next view.
 */
export async function handleRedirectAdobe(path: string, context: LinkContext) {
  const [kind, ...segments] = segmentsOf(path)
  if (kind === 'rewards') {
    await handleRedirectAdobeReward(segments, context)
  } else if (kind === 'viphome') {
    NavigationService.navigate('Home', { adobeDeeplinkData: toCampaignData(segments) })
  } else if (kind === 'rewardlist') {
    // These links name no mall, which stands for all malls.
    handleUpdateMallIdFromDeeplink(path)
    NavigationService.navigate('PointCashReward', {
      skipCheckFlashDeal: true,
      selectedIndex: FIRST_TAB_INDEX,
      adobeDeeplinkData: toCampaignData(segments),
    })
  } else if (kind === 'article' || kind === 'adcontent') {
    const article = `/${segments.slice(0, 2).join('/')}`
    handleAdvertorialDeepLink(article, toCampaignData(segments.slice(2)))
  }
}

async function handleRedirectAdobeReward(segments: string[], { load }: LinkContext) {
  const [mallID, rewardID = '', ...campaign] = segments
  NavigationService.navigate('PointCashReward')
  const reward = await load(() => findReward(rewardID))
  await settle(LIST_DELAY)
  if (!reward) return
  NavigationService.navigate('PointCashRewardDetail', {
    hideShareBtn: true,
    hideBookmarkBtn: true,
    pointCashReward: reward,
    rewardType: getRewardType(getPointCashRewardId(reward)),
    handlePointCashRewardDetailLeftButtonOnPress: null,
    adobeDeeplinkData: { mallID, rewardID, ...toCampaignData(campaign) },
  })
}

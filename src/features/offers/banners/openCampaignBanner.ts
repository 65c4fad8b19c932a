import { NavigationService } from '@/core/navigation'
import { store } from '@/core/state'
import { actionCreators as earnActions } from '../earn/earnActions'
import { actionCreators as whatsOnActions } from '../whatsOn/whatsOnActions'
import type { CampaignBanner } from './campaignBannerDBHelper'

const details = {
  EarnDetail: earnActions.getEarnDetail,
  WhatsOnDetail: whatsOnActions.getWhatsOnDetail,
}

/** Shows what a banner is about: the web page that it leads to, or the given page of the app. */
export function openCampaignBanner(banner: CampaignBanner, detailRoute: keyof typeof details) {
  if (banner.link) {
    NavigationService.navigate('Browser', { title: banner.title, webUrl: banner.link })
  } else {
    const { vipLanguage } = store.getState().settings
    const showDetail = details[detailRoute]
    store.dispatch(showDetail(banner.id, vipLanguage, false, banner))
    NavigationService.navigate(detailRoute)
  }
}

import type { UnknownAction } from '@reduxjs/toolkit'
import { i18n } from '@/core/language/i18n'
import { getInfoByLanguageObj } from '@/core/language/i18nHelpers'
import type { LongLanguageCode } from '@/core/language/languageCodes'
import { NavigationService } from '@/core/navigation'
import { getWebViewURLPostfix } from '@/core/requests/webPageParameters'
import { store } from '@/core/state'
import {
  campaignBannerDBHelper,
  type CampaignBanner,
} from '@/features/offers/campaignBannerDBHelper'
import { actionCreators as merchantOfferActions } from '@/features/offers/merchantOfferActions'
import { merchantOffersDBHelper } from '@/features/offers/merchantOffersDBHelper'
import { actionCreators as offerActions } from '@/features/offers/offerActions'
import { offersDBHelper } from '@/features/offers/offersDBHelper'
import { type LinkContext, settle } from './linkHandler'
import { idsOf } from './linkPath'
import { showNotAvailableAnymore, showUnavailable } from './unavailable'

/** The `offerType` of an offer that is a web page. */
const WEB_PAGE_OFFER = 1

export async function handleOfferDeeplink(path: string, { load }: LinkContext) {
  const [mallId, offerId] = idsOf(path)
  if (Number.isNaN(mallId) || Number.isNaN(offerId)) return
  const offer = await load(() => offersDBHelper.fetchOffer(offerId, mallId))
  if (!offer) return showUnavailable()

  const page = offer.offerType === WEB_PAGE_OFFER && offer.specialOffer?.specialOfferWebview
  if (page) {
    const webUrl = await getWebViewURLPostfix(getInfoByLanguageObj(page))
    NavigationService.navigate('Browser', { title: i18n.t('txt_offers_upcase'), webUrl })
  } else {
    store.dispatch(offerActions.requestOfferDetail(offerId, mallId, offer))
    NavigationService.navigate('OfferDetail')
  }
}

export async function handleMerchantOfferDeeplink(path: string, { load }: LinkContext) {
  const [mallId, offerId] = idsOf(path)
  if (Number.isNaN(mallId) || Number.isNaN(offerId)) return
  const { fetchMerchantOffer, fetchMerchantOffersFromService } = merchantOffersDBHelper
  if (!fetchMerchantOffer(offerId)) {
    await load(fetchMerchantOffersFromService)
    await settle()
  }
  const offer = fetchMerchantOffer(offerId)
  if (!offer) return showNotAvailableAnymore()
  store.dispatch(merchantOfferActions.requestMerchantOfferDetail(offerId, offer))
  NavigationService.navigate('MerchantOfferDetail')
}

type BannerDetailAction = (
  id: number,
  vipLanguage: LongLanguageCode,
  isShowBookmarkedItems: boolean,
  banner: CampaignBanner,
) => UnknownAction

/** Banners lead to a web page or, by `showDetail`, to a page of the app. */
export async function handleCampaignBannerDeeplink(
  path: string,
  showDetail: BannerDetailAction,
  route: 'EarnDetail' | 'WhatsOnDetail',
) {
  const [id] = idsOf(path)
  if (Number.isNaN(id)) return
  const { vipLanguage } = store.getState().settings
  const banner = await campaignBannerDBHelper.fetchCampaignBannerDetail(id, vipLanguage)
  if (!banner) return showUnavailable()

  if (banner.link) {
    NavigationService.navigate('Browser', { title: banner.title, webUrl: banner.link })
  } else {
    store.dispatch(showDetail(id, vipLanguage, false, banner))
    NavigationService.navigate(route)
  }
}

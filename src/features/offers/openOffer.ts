import { i18n } from '@/core/language/i18n'
import { getInfoByLanguageObj } from '@/core/language/i18nHelpers'
import { NavigationService } from '@/core/navigation'
import { getWebViewURLPostfix } from '@/core/requests/webPageParameters'
import { store } from '@/core/state'
import { actionCreators } from './offerActions'
import type { Offer } from './offersDBHelper'

/** The `offerType` of an offer that is a web page. */
const WEB_PAGE_OFFER = 1

/** Shows what an offer is about: the web page that it is, or its own page of the app. */
export async function openOffer(offer: Offer, mallId = offer.mall_id) {
  const page = offer.offerType === WEB_PAGE_OFFER && offer.specialOffer?.specialOfferWebview
  if (page) {
    const webUrl = await getWebViewURLPostfix(getInfoByLanguageObj(page))
    NavigationService.navigate('Browser', { title: i18n.t('txt_offers_upcase'), webUrl })
  } else {
    store.dispatch(actionCreators.requestOfferDetail(offer.id, mallId, offer))
    NavigationService.navigate('OfferDetail')
  }
}

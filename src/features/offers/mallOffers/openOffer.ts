import { i18n } from '@/core/language/i18n'
import { getInfoByLanguageObj } from '@/core/language/i18nHelpers'
import type { Finding } from '@/core/links/linkHandler'
import { followLink } from '@/core/links/openLink'
import { NavigationService } from '@/core/navigation'
import { getWebViewURLPostfix } from '@/core/requests/webPageParameters'
import { store } from '@/core/state'
import { ALL_MALL } from '@/core/values/mallIds'
import { logOfferTap } from './offerAnalytics'
import { actionCreators } from './offerDetailActions'
import type { Offer } from './offersDBHelper'

const WEB_PAGE_OFFER = 1

/** The address of the offer's web page; empty if it is shown on a page of the app. */
const getOfferPage = ({ offerType, specialOffer }: Offer): string =>
  offerType === WEB_PAGE_OFFER ? getInfoByLanguageObj(specialOffer?.specialOfferWebview) : ''

/** How to open an offer. `request` selects it for the detail page of the app. */
export async function findOfferPage(
  offer: Offer,
  request = actionCreators.requestOfferDetail(offer.id, offer.mall_id),
): Promise<Finding> {
  const page = getOfferPage(offer)
  if (page) {
    const address = await getWebViewURLPostfix(page)
    return () => followLink(address, i18n.t('txt_offers_upcase'))
  }
  return () => {
    store.dispatch(request)
    NavigationService.open('OfferDetail')
  }
}

export async function openOffer(offer: Offer) {
  const open = await findOfferPage(offer)
  open()
}

/** The same for a list. For web pages it sends a second report, with the mall of the list. */
export function openListedOffer(offer: Offer) {
  if (getOfferPage(offer)) {
    const { selectedMall } = store.getState().details
    logOfferTap(selectedMall === ALL_MALL ? 0 : selectedMall, offer.id)
  }
  void openOffer(offer)
}

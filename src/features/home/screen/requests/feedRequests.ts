import { ALL_MALL } from '@/core/settings/constants'
import { store } from '@/core/state'
import { actionCreators } from '@/features/home/homeActions'
import { mallDBHelper } from '@/features/malls/records/mallDBHelper'

/** The page of all malls shows what is on in the favourite ones. */
export const getMallIds = (mallId: number): number[] =>
  mallId === ALL_MALL
    ? mallDBHelper.fetchSortedFavoriteMalls().flatMap(({ mall }) => mall?.id ?? [])
    : [mallId]

/** Asks for everything that the page shows of a mall, or of all. */
export function requestFeed(mallId: number) {
  const { vipLanguage } = store.getState().settings
  store.dispatch(
    mallId === ALL_MALL
      ? actionCreators.fetchWhatsOn(vipLanguage)
      : actionCreators.fetchHomeCampaign(mallId),
  )
  const mallIds = getMallIds(mallId)
  store.dispatch(actionCreators.fetchHomeEvents(mallIds))
  store.dispatch(actionCreators.fetchHomeShops(mallIds))
  store.dispatch(actionCreators.fetchHomeOffers(mallIds))
  store.dispatch(actionCreators.fetchPointDollarConversionRate(vipLanguage))
}

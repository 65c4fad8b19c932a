import { ALL_MALL } from '@/core/settings/constants'
import { store } from '@/core/state'
import { actionCreators } from '@/features/home/homeActions'
import { mallDBHelper } from '@/features/malls/records/mallDBHelper'

/** The page of all malls shows what is on in the favourite ones. */
const getMallIds = (mallId: number) =>
  mallId === ALL_MALL
    ? mallDBHelper.fetchSortedFavoriteMalls().flatMap(({ mall }) => mall?.id ?? [])
    : [mallId]

/** Asks for everything that the home page shows of a mall, or of all. */
export function requestFeed(mallId: number) {
  const { dispatch } = store
  const { vipLanguage } = store.getState().settings
  if (mallId === ALL_MALL) dispatch(actionCreators.fetchWhatsOn(vipLanguage))
  else dispatch(actionCreators.fetchHomeCampaign(mallId))
  const mallIds = getMallIds(mallId)
  dispatch(actionCreators.fetchHomeEvents(mallIds))
  dispatch(actionCreators.fetchHomeShops(mallIds))
  dispatch(actionCreators.fetchHomeOffers(mallIds))
  dispatch(actionCreators.fetchPointDollarConversionRate(vipLanguage))
}

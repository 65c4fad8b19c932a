import type { UnknownAction } from '@reduxjs/toolkit'
import { startEmptyDatabase } from '@/core/database/localDatabase'
import { answered } from '@/core/runWorkers'
import { startTestStore } from '@/core/testStore'
import { home } from '@/features/home/feature'
import { actionCreators } from '@/features/home/homeActions'
import { offersDBHelper } from '@/features/offers/mallOffers/offersDBHelper'
import { commonActions } from '@/features/settings/commonActions'
import { settings } from '@/features/settings/feature'
import { type PopupAd, popupAdsService } from '@/features/settings/popupAdsService'
import { homeFeed } from './homeFeed'

const { fetchHomeOffers, fetchHomeShops, fetchHomeEvents, fetchHomeCampaign, fetchWhatsOn } =
  actionCreators

type Row = {
  slice: 'homeOffers' | 'homeShops' | 'homeEvents' | 'homeCampaigns' | 'homeWhatsOn'
  field: string
  source: keyof typeof homeFeed
  requests: [UnknownAction, UnknownAction]
}

describe.each<Row>([
  {
    slice: 'homeOffers',
    field: 'offers',
    source: 'fetchOffers',
    requests: [fetchHomeOffers([5]), fetchHomeOffers([7])],
  },
  {
    slice: 'homeShops',
    field: 'shops',
    source: 'fetchShops',
    requests: [fetchHomeShops([5]), fetchHomeShops([7])],
  },
  {
    slice: 'homeEvents',
    field: 'events',
    source: 'fetchEvents',
    requests: [fetchHomeEvents([5]), fetchHomeEvents([7])],
  },
  {
    slice: 'homeCampaigns',
    field: 'campaignItems',
    source: 'fetchCampaign',
    requests: [fetchHomeCampaign(5), fetchHomeCampaign(7)],
  },
  {
    slice: 'homeWhatsOn',
    field: 'homeWhatsOnItems',
    source: 'fetchWhatsOn',
    requests: [fetchWhatsOn('eng'), fetchWhatsOn('tch')],
  },
])('$slice', ({ slice, field, source, requests: [first, second] }) => {
  const fetchList = jest.spyOn(homeFeed, source) as jest.SpyInstance<Promise<unknown>, unknown[]>

  test('what comes late for an earlier choice is dropped', async () => {
    let answerLate: (list: unknown) => void = () => {}
    fetchList.mockReturnValueOnce(new Promise(resolve => (answerLate = resolve)))
    fetchList.mockResolvedValueOnce([{ id: 7 }])
    const { dispatch, getState } = startTestStore([settings, home])
    dispatch(first)
    await answered(dispatch(second))
    answerLate([{ id: 5 }])
    await answered(first)
    expect(getState()[slice]).toMatchObject({ [field]: [{ id: 7 }], isLoading: false })
  })

  test('a request empties the list, and its failure is told from earlier ones', async () => {
    fetchList.mockRejectedValueOnce('offline').mockResolvedValueOnce([{ id: 7 }])
    const { dispatch, getState } = startTestStore([settings, home], {
      [slice]: { [field]: [{ id: 1 }] },
    })
    dispatch(first)
    expect(getState()[slice]).toMatchObject({ [field]: [], isLoading: true })
    await answered(first)
    const failed = { isLoading: false, hasFailed: true, error: 'offline' }
    expect(getState()[slice]).toEqual({ [field]: [], ...failed })
    await answered(dispatch(second))
    expect(getState()[slice]).toEqual({ [field]: [{ id: 7 }], ...failed, hasFailed: false })
  })
})

test('offers name their mall, and stored ones stay as they are', async () => {
  startEmptyDatabase()
  const stored = Object.freeze({ id: 1, mall_id: 99 })
  jest.spyOn(offersDBHelper, 'fetchHomeOffers').mockResolvedValueOnce([stored as never])
  const { dispatch, getState } = startTestStore([settings, home])
  await answered(dispatch(fetchHomeOffers([99])))
  expect(getState().homeOffers.offers).toEqual([
    { ...stored, mallName: { en: '', tc: '', sc: '' } },
  ])
})

describe('advertisements over the home page', () => {
  const fetchPopupAds = jest.spyOn(popupAdsService, 'fetchPopupAds')
  const ad = (name: string, changes: Partial<PopupAd> = {}): PopupAd => ({
    status: 'A',
    displayOrder: 2,
    name,
    image: 'ad.jpg',
    ...changes,
  })

  test('active ones within their dates come in their order', async () => {
    const popUpAdsList = [
      ad('Endless'),
      ad('Off', { status: 'I' }),
      ad('Over', { offlineDate: '2001-01-01 00:00:00' }),
      ad('To come', { onlineDate: '2999-01-01 00:00:00' }),
      ad('First', { displayOrder: 1, onlineDate: '2001-01-01 00:00:00' }),
      ad('Unreadable', { onlineDate: 'soon' }),
      ad('Third'),
    ]
    fetchPopupAds.mockResolvedValueOnce({ content: { popUpAdsList } })
    const { dispatch, getState } = startTestStore([settings, home])
    await answered(dispatch(commonActions.fetchHomepagePopupBanner('tch')))
    expect(fetchPopupAds).toHaveBeenCalledWith('tch')
    const names = getState().common.popupAds?.map(({ name }) => name)
    expect(names).toEqual(['First', 'Endless', 'Third'])
  })

  test('a failure ends the wait for them', async () => {
    fetchPopupAds.mockRejectedValueOnce('offline')
    const { dispatch, getState } = startTestStore([settings, home], {
      common: { popupAds: [ad('Old')] },
    })
    const request = dispatch(commonActions.fetchHomepagePopupBanner('eng'))
    expect(getState().common).toMatchObject({ popupAds: null, havePopupAdsFailed: false })
    await answered(request)
    expect(getState().common).toMatchObject({ popupAds: null, havePopupAdsFailed: true })
  })
})

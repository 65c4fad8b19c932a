import type { Store } from '@reduxjs/toolkit'
import { renderHook } from '@testing-library/react-native'
import type { ReactNode } from 'react'
import { Provider } from 'react-redux'
import { localDatabase, startEmptyDatabase } from '@/core/database/localDatabase'
import { read } from '@/core/requests/readers'
import { store } from '@/core/state'
import { startTestStore } from '@/core/testStore'
import { buildOfferRecord } from '@/features/offers/mallOffers/offerRecords'
import { offerFile } from '@/features/offers/mallOffers/offersService'
import { useHasCampaign } from './useHasCampaign'

const WithStore = ({ children }: { children: ReactNode }) => (
  <Provider store={store as Store}>{children}</Provider>
)

test.each([
  { left: 'a promotion', offers: [0, 1], hasCampaign: true },
  { left: 'none', offers: [0], hasCampaign: false },
  { left: 'no offers at all', offers: [], hasCampaign: null },
])(
  'until a mall has told what it promotes, the last visit counts, which has left $left',
  ({ offers, hasCampaign }) => {
    startEmptyDatabase()
    const entries = offers.map((displayHomepage, id) => ({ id, mall_id: 8, displayHomepage }))
    const records = read(offerFile, { offer: entries }).offer.map(buildOfferRecord)
    const database = localDatabase.current()
    database.write(() =>
      records.forEach(record => database.upsert('Offer', { ...record, isMallOffer: true })),
    )
    startTestStore({}, { homeCampaigns: { isLoading: true, campaignItems: [] } })
    const { result } = renderHook(() => useHasCampaign(8), { wrapper: WithStore })
    expect(result.current).toBe(hasCampaign)
  },
)

import type { Store } from '@reduxjs/toolkit'
import { renderHook } from '@testing-library/react-native'
import type { ReactNode } from 'react'
import { Provider } from 'react-redux'
import { startEmptyDatabase } from '@/core/database/localDatabase'
import { read } from '@/core/requests/readers'
import { store } from '@/core/state'
import { startTestStore } from '@/core/testStore'
import { mallDBHelper } from '@/features/malls/records/mallDBHelper'
import { offersDBHelper } from '@/features/offers/mallOffers/offersDBHelper'
import { offerFile, offersService } from '@/features/offers/mallOffers/offersService'
import { useHasCampaign } from './useHasCampaign'

const WithStore = ({ children }: { children: ReactNode }) => (
  <Provider store={store as Store}>{children}</Provider>
)

const isLoading = true
const hasFailed = true

test.each([
  { left: 'a promotion', offers: [0, 1], answer: { isLoading }, hasCampaign: true },
  { left: 'none', offers: [0], answer: { isLoading }, hasCampaign: false },
  { left: 'no offers, as there were none', offers: [], answer: { isLoading }, hasCampaign: false },
  { left: 'nothing', offers: null, answer: { isLoading }, hasCampaign: null },
  { left: 'a promotion', offers: [0, 1], answer: { hasFailed }, hasCampaign: true },
  { left: 'nothing', offers: null, answer: { hasFailed }, hasCampaign: false },
])(
  'unless a mall tells what it promotes, the last visit counts, which has left $left: $answer',
  async ({ offers, answer, hasCampaign }) => {
    startEmptyDatabase()
    mallDBHelper.createMalls({ mall: [{ id: '8', district: 0 }] }, [])
    const offer = offers?.map((displayHomepage, id) => ({ id, mall_id: 8, displayHomepage }))
    const answered = offer
      ? Promise.resolve(read(offerFile, { offer }))
      : Promise.reject(new Error('offline'))
    jest.spyOn(offersService, 'fetchOffers').mockReturnValue(answered)
    await offersDBHelper.fetchHomeCampaignOffers(8).catch(() => {})
    startTestStore({}, { homeCampaigns: { campaignItems: [], ...answer } })
    const { result } = renderHook(() => useHasCampaign(8), { wrapper: WithStore })
    expect(result.current).toBe(hasCampaign)
  },
)

import { localDatabase } from '@/core/database/localDatabase'
import { useAppSelector } from '@/core/state'

/** Whether the page of the mall begins with what the mall promotes; null until the phone knows. */
export function useHasCampaign(mallId: number): boolean | null {
  const isLoading = useAppSelector(state => state.homeCampaigns.isLoading)
  const hasItems = useAppSelector(state => state.homeCampaigns.campaignItems.length > 0)
  if (!isLoading) return hasItems
  // An earlier visit may have left the mall's offers.
  const list = { mall_id: mallId, isMallOffer: true }
  const offers = localDatabase.current().objects('Offer').filter(list)
  return offers.length > 0 ? offers.some(offer => offer.displayHomepage === 1) : null
}

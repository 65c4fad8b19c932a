import { localDatabase } from '@/core/database/localDatabase'
import { useAppSelector } from '@/core/state'

/** Whether the mall has a campaign to begin its page with; null if that is unknown. */
export function useHasCampaign(mallId: number): boolean | null {
  const isLoading = useAppSelector(state => state.homeCampaigns.isLoading)
  const hasItems = useAppSelector(state => state.homeCampaigns.campaignItems.length > 0)
  if (!isLoading) return hasItems
  // The offers may be stored from an earlier visit.
  const list = { mall_id: mallId, isMallOffer: true }
  const offers = localDatabase.current().objects('Offer').filter(list)
  return offers.length > 0 ? offers.some(offer => offer.displayHomepage === 1) : null
}

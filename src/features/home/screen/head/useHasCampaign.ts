import { localDatabase } from '@/core/database/localDatabase'
import { useAppSelector } from '@/core/state'

/** Whether the mall has a campaign to begin its page with; null if that is unknown. */
export function useHasCampaign(mallId: number): boolean | null {
  const { isLoading, hasFailed, campaignItems } = useAppSelector(state => state.homeCampaigns)
  if (!isLoading && !hasFailed) return campaignItems.length > 0
  // The offers may be stored from an earlier visit, also if there were none.
  const database = localDatabase.current()
  const isStored = Boolean(database.objectForPrimaryKey('Mall', mallId)?.offerLastRefreshTime)
  if (!isStored && isLoading) return null
  const list = { mall_id: mallId, isMallOffer: true, displayHomepage: 1 }
  return database.objects('Offer').filter(list).length > 0
}

import { logFailure } from '@/core/reports/reportFailure'
import { getUserLogin } from '@/core/session/session'
import { FlashDealService } from '@/features/rewards/catalogue/flashDealService'
import { checkIsRequiredUpdateCampaign } from '@/features/rewards/flashDealUtil/flashDealPrices'

/** Opens a flash deal, if a campaign is running for the member. */
export const openFlashDeal = (open: () => void) =>
  void checkCampaign().then(mayOpen => mayOpen && open(), logFailure('A flash deal did not open'))

async function checkCampaign(): Promise<boolean> {
  const token = await getUserLogin()
  if ((await FlashDealService.checkIsIgnoreFlashDealCampaignChecking()) === 'true') return false
  if (token) {
    const { status } = await FlashDealService.getFlashDealCampaignDetail(token)
    if (status === 'S000') {
      await FlashDealService.updateIsIgnoreFlashDealCampaignChecking(
        checkIsRequiredUpdateCampaign(),
      )
    }
  }
  return true
}

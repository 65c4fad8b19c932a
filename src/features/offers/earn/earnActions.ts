import { createAction } from '@reduxjs/toolkit'
import type { LongLanguageCode } from '@/core/language/languageCodes'
import type { CampaignBanner } from '../banners/campaignBannerDBHelper'

/** What screens ask for. */
export const actionCreators = {
  /** Makes a tip for earning points the one that its detail page shows. */
  getEarnDetail: createAction(
    'EARN_DETAIL_REQUEST',
    (
      id: number,
      vipLanguage: LongLanguageCode,
      isShowBookmarkedItems: boolean,
      earn: CampaignBanner | null = null,
    ) => ({ payload: { id, vipLanguage, isShowBookmarkedItems, earn } }),
  ),
}

import { createAction } from '@reduxjs/toolkit'
import type { LongLanguageCode } from '@/core/language/languageCodes'
import type { CampaignBanner } from '../banners/campaignBannerDBHelper'

/** What screens ask for. */
export const actionCreators = {
  /** Makes a promotion the one that its detail page shows. */
  getWhatsOnDetail: createAction(
    'WHATS_ON_DETAIL_REQUEST',
    (
      id: number,
      vipLanguage: LongLanguageCode,
      isShowBookmarkedItems: boolean,
      whatsOn: CampaignBanner | null = null,
    ) => ({ payload: { id, vipLanguage, isShowBookmarkedItems, whatsOn } }),
  ),
}

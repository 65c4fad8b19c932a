import type { FileNumber } from '@/core/values/fileValues'
import type { PointCashRewardRecord } from '../pointCashRewardUtil/rewardRecord'

/** In which mall a brand has a shop: here the id is a text. */
export type BrandShopRef = { mall_id: string }

/** A brand in the list of all. */
export type BrandSummary = {
  brandId: string
  /** English, and Traditional and Simplified Chinese. */
  brandNameLang1?: string | null
  brandNameLang2?: string | null
  brandNameLang3?: string | null
  thumbnailUrl?: string | null
  brandShopIdList?: readonly BrandShopRef[] | null
}

/** Its name is in the language of the request. */
export type BrandCategory = { brandCategoryId: FileNumber; brandCategoryName: string }

/** The brands of one category. */
export type BrandCategoryGroup = {
  brandCategory: BrandCategory
  containBrandList: readonly BrandSummary[]
}

/** A brand among the bookmarked ones, its texts in the language of the request. */
export type BookmarkedBrandItem = {
  brandId: string
  brandName?: string
  brandCategoryName?: string
  thumbnailUrl?: string | null
  shopIdList?: readonly BrandShopRef[] | null
}

export type BrandShop = { shopId: FileNumber; mallId: FileNumber; shopNo?: string | null }

/** All that there is to know about a brand, in the language of the request. */
export type BrandDetailRecord = {
  brandId: string
  brandName?: string
  brandCategoryId?: FileNumber
  brandCategoryName?: string
  imageUrl?: string | null
  containShopList?: readonly BrandShop[] | null
  brandRewardList?: readonly PointCashRewardRecord[] | null
  selectedMemberRewardList?: readonly PointCashRewardRecord[] | null
  harluneRewardList?: readonly PointCashRewardRecord[] | null
}

import {
  id,
  list,
  listOrNone,
  optional,
  shape,
  text,
  type ValueOf,
  wholeNumber,
} from '@/core/requests/readers'
import { rewardRecord } from '../pointCashRewardUtil/rewardRecord'

/** The mall of a brand's shop; here the id is a text. */
const shopRef = shape({ mall_id: text })
export type BrandShopRef = ValueOf<typeof shopRef>

const brandSummary = shape({
  brandId: text,
  /** In English, Traditional Chinese and Simplified Chinese. */
  brandNameLang1: optional(text),
  brandNameLang2: optional(text),
  brandNameLang3: optional(text),
  thumbnailUrl: optional(text),
  brandShopIdList: optional(list(shopRef)),
})
export type BrandSummary = ValueOf<typeof brandSummary>

/** Its name is in the language of the request. */
const brandCategory = shape({ brandCategoryId: id, brandCategoryName: text })
export type BrandCategory = ValueOf<typeof brandCategory>
export const brandCategories = shape({ brandCategoryList: list(brandCategory) })

const brandGroup = shape({ brandCategory, containBrandList: list(brandSummary) })
export type BrandCategoryGroup = ValueOf<typeof brandGroup>
export const brandGroups = shape({ brandList: list(brandGroup) })

const bookmarkedBrand = shape({
  brandId: text,
  brandName: optional(text),
  brandCategoryName: optional(text),
  thumbnailUrl: optional(text),
  shopIdList: optional(list(shopRef)),
})
/** A brand in the list of bookmarks, with its texts in the language of the request. */
export type BookmarkedBrandItem = ValueOf<typeof bookmarkedBrand>
export const bookmarkedBrands = shape({ brandList: listOrNone(bookmarkedBrand) })

const brandShop = shape({ shopId: wholeNumber, mallId: wholeNumber, shopNo: optional(text) })
export type BrandShop = ValueOf<typeof brandShop>

const rewards = optional(list(rewardRecord))
/** All data of a brand, in the language of the request. */
export const brandDetail = shape({
  brandName: optional(text),
  brandCategoryId: optional(id),
  brandCategoryName: optional(text),
  imageUrl: optional(text),
  containShopList: optional(list(brandShop)),
  brandRewardList: rewards,
  selectedMemberRewardList: rewards,
  harluneRewardList: rewards,
})
export type BrandDetailRecord = ValueOf<typeof brandDetail>

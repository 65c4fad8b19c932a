import type { LangText } from '@/core/database/records'
import { toWholeNumber } from '@/core/values/fileValues'
import { ALL_MALL } from '@/core/values/mallIds'
import type { PointCashRewardRecord } from '../pointCashRewardUtil/rewardRecord'
import { listRule } from '../pointCashRewardUtil/rule'
import type { SingleLayerOption } from '../sorting/rewardCategories'
import type {
  BookmarkedBrandItem,
  BrandCategoryGroup,
  BrandDetailRecord,
  BrandShopRef,
  BrandSummary,
} from './brandRecords'

type Groups = readonly BrandCategoryGroup[]

/** The names in all languages; a missing one is empty. */
export const getBrandNames = (brand: BrandSummary): LangText => ({
  en: brand.brandNameLang1 ?? '',
  tc: brand.brandNameLang2 ?? '',
  sc: brand.brandNameLang3 ?? '',
})

const keepBrands = (groups: Groups, passes: (brand: BrandSummary) => boolean): Groups =>
  groups.map(group => ({ ...group, containBrandList: group.containBrandList.filter(passes) }))

/** The brands whose names contain a text in any language. */
export const filterBrandListBySearchBrandName = listRule(
  'filterBrandListBySearchBrandName',
  (groups: Groups, text: string) => {
    const wanted = text.toUpperCase()
    return keepBrands(groups, brand =>
      Object.values(getBrandNames(brand)).some(name => name.toUpperCase().includes(wanted)),
    )
  },
)

export const filterBrandListBySelectedSingleLayerFilterOptionList = listRule(
  'filterBrandListBySelectedSingleLayerFilterOptionList',
  (groups: Groups, selectedIds: readonly SingleLayerOption['filterId'][]) => {
    if (selectedIds.length === 0) return groups
    const ids = selectedIds.map(toWholeNumber)
    return groups.map(group =>
      ids.includes(toWholeNumber(group.brandCategory.brandCategoryId))
        ? group
        : { ...group, containBrandList: [] },
    )
  },
)

const hasShopIn = (shops: readonly BrandShopRef[] | null | undefined, mallId: number) =>
  mallId === ALL_MALL || shops?.some(shop => shop.mall_id === String(mallId)) === true

export const filterBrandListBySelectedMallId = listRule(
  'filterBrandListBySelectedMallId',
  (groups: Groups, mallId: number) =>
    keepBrands(groups, ({ brandShopIdList }) => hasShopIn(brandShopIdList, mallId)),
)

type Bookmarked = readonly BookmarkedBrandItem[]

export const filterBookmarkDisplayBrandListBySelectedMallId = (
  brands: Bookmarked,
  mallId: number,
) => brands.filter(({ shopIdList }) => hasShopIn(shopIdList, mallId))

export const filterBrandListByBookmarkedBrandList = listRule(
  'filterBrandListByBookmarkedBrandList',
  (brands: Bookmarked, bookmarks: readonly { objectId: string }[]) =>
    brands.filter(({ brandId }) => bookmarks.some(({ objectId }) => objectId === brandId)),
)

type Rewards = readonly PointCashRewardRecord[]
type Brand = Partial<BrandDetailRecord>

export const getRewardListFromBrand = (brand: Brand): Rewards => brand.brandRewardList ?? []

export const getSelectedMemberRewardListFromBrand = (brand: Brand): Rewards =>
  brand.selectedMemberRewardList ?? []

export const getHarluneRewardListFromBrand = (brand: Brand): Rewards =>
  brand.harluneRewardList ?? []

import type { NewRecords } from '@/core/database/records'
import type { MemberId } from '@/core/member/memberReplies'
import { memberUrl } from '@/core/member/memberUrl'
import { membersHeader } from '@/core/requests/headers'
import { request, type ResponseEnvelope } from '@/core/requests/request'
import { urls } from '@/core/requests/urls'
import { bookmarkedBrandDBHelper } from './bookmarkedBrandDBHelper'
import type {
  BookmarkedBrandItem,
  BrandCategory,
  BrandCategoryGroup,
  BrandDetailRecord,
} from './brandRecords'

/** Looking at brands asks nobody to log in again. */
const post = <Content>(path: string, data?: object) =>
  request<ResponseEnvelope<Content | null>>(
    { method: 'POST', url: memberUrl(path), headers: membersHeader, data },
    { ignoreStatusCheck: true },
  )

export const brandService = {
  getBrandShareLink: ({ brandId }: { brandId: string }) => `${urls.shareUrl}brands/${brandId}`,

  retrieveBookmarkedBrand: () => bookmarkedBrandDBHelper.getBookmarkedBrandIdList(),
  /** Turns a brand's bookmark over. */
  recordBookmarkBrand(brand: NewRecords['BookmarkedBrand']) {
    bookmarkedBrandDBHelper.updateBookmarkedBrand(brand)
  },
  /** Forgets the bookmarks of brands that the member service no longer knows. */
  removeNonExistBookmarkRecordByBookmarkedBrandList(
    brands: readonly { brandId: string }[],
    bookmarkedIds: readonly string[],
  ) {
    const known = new Set(brands.map(({ brandId }) => brandId))
    bookmarkedIds
      .filter(id => !known.has(id))
      .forEach(id => bookmarkedBrandDBHelper.deleteBookmarkBrandByBrandId(id))
  },
  checkBrandIsBookmarked: (brandId: string) =>
    bookmarkedBrandDBHelper.getBookmarkedBrandIdList().some(({ objectId }) => objectId === brandId),

  postBrandListRequest: () => post<{ brandList?: BrandCategoryGroup[] }>('brand/list'),
  postBrandDetailRequest: (brandId: string, memberId: MemberId | undefined) =>
    post<BrandDetailRecord>('brand/detail', { brandId, memberId }),
  postBrandCategoryListRequest: () =>
    post<{ brandCategoryList?: BrandCategory[] }>('brandcategory/list'),
  postBrandBookmarkListRequest: (brandIdList: readonly string[]) =>
    post<{ brandList?: BookmarkedBrandItem[] }>('brand/bookmarklist', { brandIdList }),
}

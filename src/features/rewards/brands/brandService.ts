import type { NewRecords } from '@/core/database/records'
import type { MemberId } from '@/core/member/memberReplies'
import { memberUrl } from '@/core/member/memberUrl'
import { membersHeader } from '@/core/requests/headers'
import type { Reader } from '@/core/requests/readers'
import { envelope, request, type RequestOptions } from '@/core/requests/request'
import { urls } from '@/core/requests/urls'
import { bookmarkedBrandDBHelper } from './bookmarkedBrandDBHelper'
import { bookmarkedBrands, brandCategories, brandDetail, brandGroups } from './brandRecords'

/** An expired login does not matter for looking at brands. */
const post = <Content>(
  path: string,
  content: Reader<Content>,
  data?: object,
  options?: Pick<RequestOptions, 'notShowTimeOutDialog'>,
) =>
  request(
    { method: 'POST', url: memberUrl(path), headers: membersHeader, data },
    envelope(content),
    { ignoreStatusCheck: true, ...options },
  )

export const brandService = {
  getBrandShareLink: ({ brandId }: { brandId: string }) => `${urls.shareUrl}brands/${brandId}`,

  retrieveBookmarkedBrand: () => bookmarkedBrandDBHelper.getBookmarkedBrandIdList(),
  recordBookmarkBrand(brand: NewRecords['BookmarkedBrand']) {
    bookmarkedBrandDBHelper.updateBookmarkedBrand(brand)
  },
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

  postBrandListRequest: () => post('brand/list', brandGroups),
  postBrandDetailRequest: (brandId: string, memberId: MemberId | undefined) =>
    post('brand/detail', brandDetail, { brandId, memberId }),
  postBrandCategoryListRequest: () =>
    post('brandcategory/list', brandCategories, undefined, { notShowTimeOutDialog: true }),
  postBrandBookmarkListRequest: (brandIdList: readonly string[]) =>
    post('brand/bookmarklist', bookmarkedBrands, { brandIdList }),
}

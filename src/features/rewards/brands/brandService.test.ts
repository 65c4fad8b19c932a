import { startEmptyDatabase } from '@/core/database/localDatabase'
import { request } from '@/core/requests/request'
import { urls } from '@/core/requests/urls'
import { startTestStore } from '@/core/testStore'
import { brandService } from './brandService'

jest.mock('@/core/requests/request', () => ({
  ...jest.requireActual<object>('@/core/requests/request'),
  request: jest.fn(),
}))

beforeEach(startEmptyDatabase)

const bookmarkedIds = () => brandService.retrieveBookmarkedBrand().map(({ objectId }) => objectId)

test('a second tap takes the bookmark of a brand away again', () => {
  brandService.recordBookmarkBrand({ objectId: '12' })
  expect(brandService.retrieveBookmarkedBrand()).toEqual([
    { objectId: '12', reserveInMallIdList: [] },
  ])
  expect(['12', '1'].map(brandService.checkBrandIsBookmarked)).toEqual([true, false])
  brandService.recordBookmarkBrand({ objectId: '12' })
  expect(bookmarkedIds()).toEqual([])
})

test('bookmarks of brands that are no more are forgotten, and no others', () => {
  for (const objectId of ['1', '2', '3']) brandService.recordBookmarkBrand({ objectId })
  const brands = [{ brandId: '1' }]
  brandService.removeNonExistBookmarkRecordByBookmarkedBrandList(brands, [])
  brandService.removeNonExistBookmarkRecordByBookmarkedBrandList(brands, ['1', '2'])
  expect(bookmarkedIds()).toEqual(['1', '3'])
})

test('a brand is asked for in the language of the interface, by nobody where nobody is logged in', () => {
  startTestStore({}, { settings: { vipLanguage: 'sch' } })
  void brandService.postBrandDetailRequest('12', undefined)
  const [sent, , options] = jest.mocked(request).mock.lastCall ?? []
  expect(sent?.url).toBe(`${urls.membersBaseUrl}/sch/brand/detail`)
  expect(JSON.stringify(sent?.data)).toBe('{"brandId":"12"}')
  expect(options).toEqual({ ignoreStatusCheck: true })
  expect(brandService.getBrandShareLink({ brandId: '12' })).toBe(`${urls.shareUrl}brands/12`)
})

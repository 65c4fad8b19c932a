import { isHeaderVisible } from './pageHeader'

jest.mock('@/platform/push', () => ({ push: {} }))

test.each([
  { hideNavHeader: undefined, lastParameter: null, isVisible: true },
  { hideNavHeader: undefined, lastParameter: '', isVisible: true },
  { hideNavHeader: undefined, lastParameter: 'true', isVisible: true },
  { hideNavHeader: undefined, lastParameter: 'false', isVisible: false },
  { hideNavHeader: true, lastParameter: null, isVisible: false },
  { hideNavHeader: true, lastParameter: 'true', isVisible: true },
  { hideNavHeader: true, lastParameter: 'false', isVisible: false },
  { hideNavHeader: false, lastParameter: 'false', isVisible: true },
])('hideNavHeader $hideNavHeader, page says $lastParameter', ({ isVisible, ...page }) => {
  expect(isHeaderVisible(page.hideNavHeader, page.lastParameter)).toBe(isVisible)
})

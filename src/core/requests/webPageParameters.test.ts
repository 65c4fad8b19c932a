import { NotificationService } from '@/core/push/notificationService'
import { getParamFromUrl, getUrlWithSearchParams, getWebViewURLPostfix } from './webPageParameters'

const page = 'https://example.org/page'

test.each([
  { url: `${page}?lang=EN&a=1&lang=SC`, expected: `${page}?lang=TC&a=1` },
  { url: page, expected: `${page}?lang=TC` },
  // The whole address is decoded first, so a value with an encoded ampersand is split there.
  { url: `${page}?a=x%26b%3D2`, expected: `${page}?a=x&b=2&lang=TC` },
])('$url gets its language', ({ url, expected }) => {
  expect(getUrlWithSearchParams(url, [{ paramName: 'lang', paramValue: 'TC' }])).toBe(expected)
})

test('parameters are read decoded, and an address that cannot be read fails', () => {
  expect(getParamFromUrl(`${page}?noq_t=a%20b`, 'noq_t')).toBe('a b')
  expect(getParamFromUrl(page, 'noq_t')).toBeNull()
  expect(() => getParamFromUrl(`${page}?a=5%`, 'a')).toThrow()
  expect(() => getParamFromUrl('/page', 'a')).toThrow()
})

test.each([
  { token: 'in time', getDeviceToken: () => Promise.resolve('t-1'), did: 't-1' },
  { token: 'too late', getDeviceToken: () => new Promise<string>(() => {}), did: null },
  { token: 'failed', getDeviceToken: () => Promise.reject(new Error('offline')), did: null },
])('a page learns of a push token that is $token: $did', async ({ getDeviceToken, did }) => {
  jest.spyOn(NotificationService, 'getDeviceToken').mockImplementation(getDeviceToken)
  const { searchParams } = new URL(await getWebViewURLPostfix(page))
  expect(searchParams.get('did')).toBe(did)
  expect([searchParams.get('lang'), searchParams.get('platform')]).toEqual(['EN', 'iOS'])
})

import type * as trustedSites from './trustedSites'
import { isOnSite, isTrustedSite } from './trustedSites'

jest.mock('@/platform/standIn', () => ({ standInAddress: 'http://localhost:8090' }))

const settings = [
  'https://campaign.example/spring/',
  'http://open.example/',
  'http://localhost:8090/campaign/',
]

test.each([
  { url: 'https://campaign.example/spring/page.php?a=1', isTrusted: true },
  { url: 'https://campaign.example/autumn/', isTrusted: true },
  { url: 'HTTPS://CAMPAIGN.example:443/autumn/', isTrusted: true },
  { url: 'http://campaign.example/spring/', isTrusted: false },
  { url: 'https://campaign.example:8443/spring/', isTrusted: false },
  { url: 'https://campaign.example.evil/spring/', isTrusted: false },
  { url: 'https://sub.campaign.example/spring/', isTrusted: false },
  { url: 'https://campaign.example@evil.example/spring/', isTrusted: false },
  { url: 'https://evil.example/?https://campaign.example/spring/', isTrusted: false },
  { url: 'https://evil.example\\@campaign.example/spring/', isTrusted: false },
  // An iPhone would open evil.example here.
  { url: 'https://campaign.example\\@evil.example/spring/', isTrusted: false },
  { url: 'https://camp\naign.example/spring/', isTrusted: false },
  { url: 'http://open.example/', isTrusted: false },
  { url: 'javascript:https://campaign.example/', isTrusted: false },
  { url: 'campaign.example/spring/', isTrusted: false },
  { url: 'http://localhost:8090/campaign/any/page.php', isTrusted: true },
  { url: 'http://localhost:8090/campaign', isTrusted: true },
  { url: 'http://localhost:8090/campaigns/', isTrusted: false },
  { url: 'http://localhost:8090/campaign/../foreign/', isTrusted: false },
  { url: 'http://127.0.0.1:8090/campaign/', isTrusted: false },
])('$url gets the token: $isTrusted', ({ url, isTrusted }) => {
  expect(isTrustedSite(url, settings)).toBe(isTrusted)
})

test('a site that no setting names is nobody', () => {
  expect(isOnSite('https://campaign.example/', '')).toBe(false)
})

test('a build for real members trusts no address in the clear', () => {
  jest.resetModules()
  jest.doMock('@/platform/standIn', () => ({ standInAddress: null }))
  const real = jest.requireActual<typeof trustedSites>('./trustedSites')
  expect(real.isTrustedSite('http://localhost:8090/campaign/', settings)).toBe(false)
  expect(real.isTrustedSite('https://campaign.example/autumn/', settings)).toBe(true)
})

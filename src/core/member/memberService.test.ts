import { request } from '@/core/requests/request'
import { urls } from '@/core/requests/urls'
import type { MemberProfileReply } from '@/core/session/sessionState'
import { startTestStore } from '@/core/testStore'
import { memberService } from './memberService'

jest.mock('@/core/requests/request', () => ({ request: jest.fn() }))
jest.mock('@/core/requests/photoForm', () =>
  jest.requireActual<object>('@/core/requests/photoForm.web'),
)

const { have } = startTestStore(
  {},
  { settings: { vipLanguage: 'eng' }, memberProfile: { memberProfile: null } },
)

const lastRequest = () => jest.mocked(request).mock.lastCall?.[0]

test('calls follow the language and the member of the moment', () => {
  void memberService.getShopRewardList(7)
  expect(lastRequest()?.url).toBe(`${urls.membersBaseUrl}/eng/shop/rewardlist`)
  expect(JSON.stringify(lastRequest()?.data)).toBe('{"mallId":7}')
  have({
    settings: { vipLanguage: 'tch' },
    memberProfile: { memberProfile: { content: { memberId: 'M1' } } },
  })
  void memberService.getShopRewardList(7)
  expect(lastRequest()?.url).toBe(`${urls.membersBaseUrl}/tch/shop/rewardlist`)
  expect(lastRequest()?.data).toEqual({ mallId: 7, memberId: 'M1' })
})

test("partner sign-on sends the partner's key with the member's signature", () => {
  jest.useFakeTimers({ now: 1700000000000 })
  void memberService.memberProfile('tok-1')
  const signature = lastRequest()?.headers?.['x-api-sign']
  void memberService.authSSO('tok-1', 'partner-key', 'app-1')
  jest.useRealTimers()
  expect(signature).toMatch(/^[0-9a-f]{64}$/)
  expect(lastRequest()).toMatchObject({
    url: `${urls.ssoBaseUrl}v1/session`,
    headers: { 'x-api-key': 'partner-key', 'x-app-id': 'app-1', 'x-api-sign': signature },
    data: { userToken: 'tok-1' },
  })
})

test('a picture goes out as one JPEG part of a form, whose type fetch writes', async () => {
  const send = jest.spyOn(globalThis, 'fetch')
  send.mockResolvedValueOnce(new Response('picture'))
  send.mockResolvedValueOnce(new Response('{"status":"S000"}'))
  expect(await memberService.imageUpload('tok-1', 'blob:1')).toEqual({ status: 'S000' })
  const { body, headers } = send.mock.lastCall?.[1] ?? {}
  const [[name, photo], ...others] = [...(body as FormData).entries()] as [[string, File]]
  expect([name, photo.name, photo.type, others]).toEqual([
    'files[]',
    'my_photo.jpeg',
    'image/jpeg',
    [],
  ])
  const sent = new Headers(headers)
  expect([sent.get('x-api-token'), sent.get('Content-Type')]).toEqual(['tok-1', null])
})

test.each([
  { profile: { content: { membershipSchemeIdList: [3, 5] } }, expected: true },
  { profile: { content: {} }, expected: false },
  { profile: null, expected: false },
])('membership of $profile: $expected', ({ profile, expected }) => {
  expect(memberService.checkMembership(profile as MemberProfileReply | null, 5)).toBe(expected)
})

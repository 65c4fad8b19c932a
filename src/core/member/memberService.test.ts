import { NavigationService } from '@/core/navigation'
import { checkAndShowNetworkAlert } from '@/core/requests/networkAlerts'
import { urls } from '@/core/requests/urls'
import type { MemberProfileReply } from '@/core/session/sessionState'
import { startTestStore } from '@/core/testStore'
import { memberService } from './memberService'

jest.mock('@/core/requests/photoForm', () =>
  jest.requireActual<object>('@/core/requests/photoForm.web'),
)
jest.mock('@/core/requests/networkAlerts')

const { have } = startTestStore(
  {},
  { settings: { vipLanguage: 'eng' }, memberProfile: { memberProfile: null } },
)

const send = jest.spyOn(globalThis, 'fetch')
const answerWith = (body: unknown) => send.mockResolvedValueOnce(new Response(JSON.stringify(body)))

async function sent(ask: () => Promise<unknown>) {
  answerWith({ status: 'F900' })
  await ask()
  const [url, { headers, body } = {}] = send.mock.lastCall!
  return {
    url,
    headers: new Headers(headers),
    data: JSON.parse((body as string) ?? null) as unknown,
  }
}

test('calls follow the language and the member of the moment', async () => {
  expect(await sent(() => memberService.getShopRewardList(7))).toMatchObject({
    url: `${urls.membersBaseUrl}/eng/shop/rewardlist`,
    data: { mallId: 7 },
  })
  have({
    settings: { vipLanguage: 'tch' },
    memberProfile: { memberProfile: { content: { memberId: 'M1' } } },
  })
  expect(await sent(() => memberService.getShopRewardList(7))).toMatchObject({
    url: `${urls.membersBaseUrl}/tch/shop/rewardlist`,
    data: { mallId: 7, memberId: 'M1' },
  })
})

test('the check for a first login gives up after seconds, without an alert', async () => {
  jest.useFakeTimers()
  send.mockReturnValueOnce(new Promise(() => {}))
  const giveUp = jest.fn()
  memberService.checkFirstLogin('tok-1').catch(giveUp)
  await jest.advanceTimersByTimeAsync(20_000)
  jest.useRealTimers()
  expect(giveUp).toHaveBeenCalled()
  expect(checkAndShowNetworkAlert).not.toHaveBeenCalled()
})

test("partner sign-on sends the partner's key with the member's signature", async () => {
  const now = jest.spyOn(Date, 'now').mockReturnValue(1700000000000)
  const { headers: own } = await sent(() => memberService.memberProfile('tok-1'))
  const session = await sent(() => memberService.authSSO('tok-1', 'partner-key', 'app-1'))
  now.mockRestore()
  const names = ['x-api-key', 'x-app-id', 'x-api-sign']
  expect(names.map(name => session.headers.get(name))).toEqual([
    'partner-key',
    'app-1',
    own.get('x-api-sign'),
  ])
  expect(own.get('x-api-sign')).toMatch(/^[0-9a-f]{64}$/)
  expect(session).toMatchObject({
    url: `${urls.ssoBaseUrl}v1/session`,
    data: { userToken: 'tok-1' },
  })
})

test('a picture goes out as one JPEG part of a form, whose type fetch writes', async () => {
  send.mockResolvedValueOnce(new Response('picture'))
  const reply = { status: 'S000', content: [{ path: '/uploads/1', url: '' }] }
  answerWith(reply)
  expect(await memberService.imageUpload('tok-1', 'blob:1')).toEqual(reply)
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
  { sentBy: 'tok-1', opens: [['LoginConfirm']] },
  { sentBy: 'former', opens: [] },
])('a picture that $sentBy has sent after the end of the login', async ({ sentBy, opens }) => {
  have({ loginInfo: { login: { content: 'tok-1' } } })
  const navigate = jest.spyOn(NavigationService, 'navigate').mockReturnValue()
  send.mockResolvedValueOnce(new Response('picture'))
  answerWith({ status: 'F002' })
  expect(await memberService.imageUpload(sentBy, 'blob:1')).toEqual({ status: 'F002' })
  expect(navigate.mock.calls).toEqual(opens)
  navigate.mockRestore()
})

test.each([
  { profile: { content: { membershipSchemeIdList: [3, 5] } }, expected: true },
  { profile: { content: { membershipSchemeIdList: ['5'] } }, expected: true },
  { profile: { content: {} }, expected: false },
  { profile: null, expected: false },
])('membership of $profile: $expected', ({ profile, expected }) => {
  expect(memberService.checkMembership(profile as MemberProfileReply | null, 5)).toBe(expected)
})

const token = 'tok-1'
const success = (content: unknown) => ({ status: 'S000', message: [''], content })

test.each([
  {
    example: 'a profile without points',
    ask: () => memberService.memberProfile(token),
    content: { memberId: 7, bonusPointsBalance: null, membershipSchemeIdList: null, email: null },
    read: { memberId: 7, bonusPointsBalance: [] },
  },
  {
    example: 'a profile with a bad lot of points',
    ask: () => memberService.memberProfile(token),
    content: { memberId: '7', bonusPointsBalance: [null, { balance: '20' }] },
    read: { memberId: '7', bonusPointsBalance: [{ balance: 20, expiryDate: '' }] },
  },
  {
    example: 'a bad movement of points',
    ask: () => memberService.fetchActivityHistory('eng', token),
    content: { memberBonusTransactionList: [null, { points: '-5', matchedRulesJson: null }] },
    read: { memberBonusTransactionList: [{ points: -5, mallId: 0 }] },
  },
  {
    example: 'a receipt without parts',
    ask: () => memberService.getReceiptStatus(token),
    content: {
      memberSpendingTransactionList: [
        { spendingTransactionId: 3, status: 'A', receiptList: null },
        { status: null },
      ],
    },
    read: {
      memberSpendingTransactionList: [{ spendingTransactionId: 3, status: 'A', receiptList: [] }],
    },
  },
  {
    example: 'a member without receipts',
    ask: () => memberService.getReceiptStatus(token),
    content: { memberSpendingTransactionList: null },
    read: { memberSpendingTransactionList: [] },
  },
  {
    example: 'a bad mall',
    ask: () => memberService.getMallList(),
    content: { mallList: [{ nameLang1: 'Nowhere' }, { mallId: '5', nameLang1: 'Solane Place' }] },
    read: { mallList: [{ mallId: 5, nameLang1: 'Solane Place', nameLang2: '' }] },
  },
  {
    example: 'a receipt that is still being read',
    ask: () => memberService.getOCRResult(1),
    content: {},
    read: {},
  },
  {
    example: 'a receipt that says nothing',
    ask: () => memberService.getOCRResult(1),
    content: null,
    read: null,
  },
])('$example is read', async ({ ask, content, read }) => {
  answerWith(success(content))
  const reply: { content: unknown } = await ask()
  if (read) expect(reply.content).toMatchObject(read)
  else expect(reply.content).toBe(read)
})

test('rewards of shops keep all that the service says of them', async () => {
  const tea = { couponId: 'CC1', image: null, inventory: [{ mallId: 5 }] }
  const shopId = [null, { 5037: { couponShopRewardViewList: [null, tea], other: 1 } }]
  answerWith(success({ shopId }))
  const { content } = await memberService.getShopRewardList(5)
  expect(content).toEqual({ shopId: [{ 5037: { couponShopRewardViewList: [tea] } }] })
})

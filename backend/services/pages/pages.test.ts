import { keyOf } from '../../keys'
import { startTestBackend, type TestBackend } from '../../testClient'
import { malls } from '../../world/malls'

let backend: TestBackend
let token: string
beforeAll(async () => {
  backend = await startTestBackend()
  token = await backend.logIn()
})
afterAll(() => backend.close())

const read = async (path: string, options?: Parameters<typeof backend.call>[1]) =>
  (await backend.call(path, options)).text()

function askForToken(path: string, form: Record<string, string>) {
  const body = new FormData()
  Object.entries(form).forEach(([name, value]) => body.append(name, value))
  return backend.json<{ token?: string }>(path, { body })
}

test('shows what an address says, but never runs it', async () => {
  const text = await read(
    '/pages/comment-form.html?vipNum=%3Cscript%3Ealert(1)%3C/script%3E&lang=tc',
  )
  expect(text).toContain('會員編號：&lt;script&gt;alert(1)')
  expect(text).toContain('意見及投訴')
})

// The addresses in the form in which the app builds them.
test.each([
  { page: '/introduction/tc/', title: '歡迎加入 The Vantor' },
  { page: '/introduction/en/', title: 'Welcome to The Vantor' },
  { page: '/share//upload/vipAppTerms/tnc_sch.html', title: '条款与条件' },
  { page: '/parking-terms/tch/free_parking_redem_mallls.html', title: '提供免費泊車的商場' },
  { page: '/parking-pages/points/sch.html', title: '停车礼遇条款与条件' },
  { page: '/ev-charging-pages/register.html?lang=tc', title: '電動車充電' },
  { page: '/upload/vipAppTerms/tnc_sso_tch.html', title: '連結應用程式條款' },
  { page: '/corporate/en-US/e-gift-certificates', title: 'Merchants Accepting Qelo Mall' },
  { page: '/corporate/zh-CN/e-gift-certificates', title: '接受 Qelo 商场电子礼券的商户' },
])('$page is a page in its own language', async ({ page, title }) => {
  expect(await read(page)).toContain(`<h1>${title}`)
})

test.each([
  { reader: 'zh-Hant-HK,zh;q=0.9', title: '印花卡' },
  { reader: 'zh-CN', title: '集章卡' },
  { reader: 'fr', title: 'Stamp Card' },
])('a page that names no language greets a reader of $reader', async ({ reader, title }) => {
  const options = { headers: { 'accept-language': reader } }
  expect(await read('/campaign/stamp/card.php', options)).toContain(`<h1>${title}`)
})

test.each([
  {
    site: '/campaign/stamp/mission.php',
    door: '/campaign/stamp/requesttoken.php',
    family: 'STAMP',
  },
  { site: '/campaign/lucky-draw/game/', door: '/campaign/lucky-draw/api/', family: 'GAME' },
  { site: '/campaign/estamp/', door: '/campaign/estamp/requesttoken.php', family: 'ESTAMP' },
] as const)('$site knows a member by its own token alone', async ({ site, door, family }) => {
  const pw = keyOf(`CAMPAIGN_${family}_PASSWORD`)
  const form = { vid: '80426173', pw, apptoken: token }
  expect(await askForToken(door, { ...form, pw: 'else' })).not.toHaveProperty('token')
  expect(await askForToken(door, { ...form, vid: '80426207' })).not.toHaveProperty('token')

  const reply = await askForToken(door, form)
  const page = (query: string) => read(`${site}?${query}&lang=en`, { method: 'POST' })
  expect(await page(`vid=80426173&token=${reply.token}`)).toContain('Julian')
  expect(await page(`vid=80426207&token=${reply.token}`)).toContain('Log in')
  expect(await page(`vid=80426173&token=${token}`)).toContain('Log in')
})

test.each([
  { from: 'a phone', body: () => token },
  { from: 'a form in a browser', body: () => `${token}=` },
])('the member days take the member token from $from', async ({ body }) => {
  const headers = { 'content-type': 'application/x-www-form-urlencoded' }
  const page = await read('/campaign/member-days/?lang=tch', { headers, body: body() })
  expect(page).toContain('朗軒')
})

test('the flash deal finds the language that the app encodes behind its address', async () => {
  expect(await read('/flash-deal/%3Flang%3D%0Atch')).toContain('限時搶購')
  expect(await read('/flash-deal/%3Flang%3D%0Atch&noq_t=abc')).toContain('無線耳機')
  expect(await read('/flash-deal/?lang=%0Asch&noq_t=abc')).toContain('限时抢购')
  expect(await read('/flash-deal/?x=%E0%A4%A')).toContain('Flash Deals')
})

test('the hotel knows a member who comes by the entrance of the app', async () => {
  const page = await read('/hotels/food-ordering/food-ordering.html?language=eng')
  const [, address = ''] = /redirectURL&quot;:&quot;(.+?)&quot;/.exec(page) ?? []
  const entrance = address.replace('home/', `MallMemberLogin?memberToken=${token}&isNewApp=Y`)
  expect(entrance).toMatch(/isNewApp=Y(&|$)/)
  expect(await read(entrance.replace(backend.origin, ''))).toContain('80426173')
})

test('the page of every car park says how parking gets free', async () => {
  const participating = malls.filter(mall => mall.participates)
  for (const { id } of participating) {
    const { parking } = await backend.json<{ parking: { content_url: { tc: string } }[] }>(
      `/content/${id}.json`,
    )
    const page = await read(parking[0]!.content_url.tc.replace(backend.origin, ''))
    expect(page).toContain('免費泊車')
  }
})

type Stories = { storyList: { postId: number; categoryId: number; headline: { tc: string } }[] }

test('articles tell the app what is read, and put the topics that a member likes first', async () => {
  const feed = (topicList: number[]) =>
    backend.json<{ content: Stories }>('/articles/api/home.json', { body: { topicList } })
  const older = await backend.json<Stories>('/articles-classic/home.json')
  expect((await feed([])).content).toEqual(older)
  const travel = (await feed([6])).content.storyList
  expect(travel.map(({ headline }) => headline.tc)).toEqual([
    '兩日行程，一個小包',
    '一個下午遊海港',
  ])

  const article = await read('/articles/web/104?lang=tc&cateId=6&id=104')
  const messages = [...article.matchAll(/data-message[\w-]*="([^"]+)"/g)].map(
    ([, text]) => JSON.parse(text!.replaceAll('&quot;', '"')) as { eventName: string },
  )
  expect(messages).toContainEqual({
    eventName: 'sharingClicked',
    eventParams: '104_6_兩日行程，一個小包',
  })
  expect(messages).toContainEqual({ eventName: 'saveFeedback', eventParams: '["旅遊"]' })
  expect(messages.map(({ eventName }) => eventName)).toContain('session_timer_start')

  await backend.askAs(token, '/articlefeedback/saveTopicPreference', { topicList: [6] })
  const firstLink = async (query: string) =>
    /href="\/articles\/web\/(\d+)/.exec(await read(`/articles/web?lang=en${query}`))?.[1]
  expect([await firstLink(''), await firstLink(`&xApiToken=${token}`)]).toEqual(['101', '104'])
})

import { existsSync } from 'node:fs'
import { join } from 'node:path'
import { keyOf } from '../../keys'
import { startTestBackend, type TestBackend } from '../../testClient'

let backend: TestBackend
beforeAll(async () => {
  backend = await startTestBackend()
})
afterAll(() => backend.close())

const signed = { headers: { 'x-api-key': keyOf('MEMBER_API_KEY') }, body: {} }

test('everything that is promoted has a picture, and its page opens', async () => {
  const replies = await Promise.all([
    backend.json('/content/offer/5_offer.json'),
    backend.json('/content/offer/2_offer.json'),
    backend.json('/content/event/23_event.json'),
    backend.json('/upload/vipFunction/data/offers.json'),
    backend.json('/gateway/featureCategory/list'),
    backend.json('/member-api/tch/campaignbanner/list', signed),
    backend.json('/member-api/sch/event/list', signed),
    backend.json('/member-api/eng/reward/allmall/v2', signed),
  ])
  const text = JSON.stringify(replies)
  const pictures = [...text.matchAll(/\/pictures\/([\w-]+\/[\w-]+)\.(?:jpg|png)/g)]
  const missing = pictures
    .map(([, name]) => join(__dirname, '../../world/pictures', `${name}.svg`))
    .filter(file => !existsSync(file))
  expect(pictures.length).toBeGreaterThan(20)
  expect(missing).toEqual([])

  const [page = ''] = /\/pages\/offers\/\d+\.html\?lang=tc/.exec(text) ?? []
  expect(await (await backend.call(page)).text()).toContain('海港倒數夜')
})

test('the restaurant partner knows the restaurants of a mall', async () => {
  const path = '/restaurant-queue/partner/rest_list'
  const restaurants = await backend.json<{ nameEn: string }[]>(`${path}.ashx?mall_id=5`)
  expect(restaurants.map(({ nameEn }) => nameEn)).toContain('Kumori Noodle Bar')
  expect((await backend.call(`${path}?mall_id=x`)).status).toBe(400)
})

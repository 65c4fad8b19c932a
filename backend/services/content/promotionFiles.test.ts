import { existsSync } from 'node:fs'
import { join } from 'node:path'
import { keyOf } from '../../keys'
import { startTestBackend, type TestBackend } from '../../testClient'
import { malls } from '../../world/malls'

let backend: TestBackend
beforeAll(async () => {
  backend = await startTestBackend()
})
afterAll(() => backend.close())

const open = (path: string, language: string, key = 'MEMBER_API_KEY', body = {}) =>
  backend.json(`${path.replace('LANG', language)}`, { headers: { 'x-api-key': keyOf(key) }, body })

test('the banner of a mall tells in each language what it promotes', async () => {
  type Offer = { homepageBanner: Record<string, string>; displayHomepage: string }
  const { offer } = await backend.json<{ offer: Offer[] }>('/content/offer/5_offer.json')
  const { homepageBanner } = offer.find(({ displayHomepage }) => displayHomepage === '1')!
  const { en = '', tc = '' } = homepageBanner
  const addresses = [en, tc, en.replace(/&caption=.*/, '')]
  const pictures = await Promise.all(
    addresses.map(async address => (await fetch(address)).arrayBuffer()),
  )
  expect(new Set(pictures.map(picture => Buffer.from(picture).toString('base64'))).size).toBe(3)
})

test('everything that is promoted has a picture, and its page opens', async () => {
  const vipToken = await backend.logIn()
  const files = malls.flatMap(({ id }) => [
    backend.json(`/content/offer/${id}_offer.json`),
    backend.json(`/content/event/${id}_event.json`),
  ])
  const replies = await Promise.all([
    ...files,
    backend.json('/upload/vipFunction/data/offers.json'),
    backend.json('/gateway/featureCategory/list'),
    backend.json('/articles-classic/home.json'),
    backend.json('/pages/about-us.json'),
    backend.json('/pages/referral.json'),
    backend.json('/switches/zarvo.json'),
    open('/member-api/LANG/campaignbanner/list', 'tch'),
    open('/member-api/LANG/campaignbubble/list', 'tch'),
    open('/member-api/LANG/popupads/list', 'tch'),
    open('/member-api/LANG/brand/list', 'sch'),
    open('/member-api/LANG/event/list', 'sch'),
    open('/member-api/LANG/reward/allmall/v2', 'eng'),
    open('/push-api/LANG/vipInboxAPI', 'sch', 'PUSH_API_KEY', { vipToken }),
  ])
  const text = JSON.stringify(replies)
  const pictures = [...text.matchAll(/\/pictures\/([\w-]+\/[\w-]+)\.(?:jpg|png)/g)]
  const missing = pictures
    .map(([, name]) => join(__dirname, '../../world/pictures', `${name}.svg`))
    .filter(file => !existsSync(file))
  expect(pictures.length).toBeGreaterThan(200)
  expect(missing).toEqual([])

  const heroes = [...text.matchAll(/"offer_hero_image":"([^"]+)"/g)]
  const links = [
    ...text.matchAll(/"http:\/\/[^"/]+(\/(?:pages|articles|faq)\/[^"]+)"/g),
    ...heroes.map(([, file]) => [, `/upload/vipFunction/assets/merchant_offer/${file}`]),
  ]
  const addresses = [...new Set(links.map(([, link]) => link!))]
  const codes = await Promise.all(
    addresses.map(async address => [address, (await backend.call(address)).status]),
  )
  expect(addresses.length).toBeGreaterThan(30)
  expect(codes.filter(([, code]) => code !== 200)).toEqual([])
})

test('the restaurant partner knows the restaurants of a mall', async () => {
  const path = '/restaurant-queue/partner/rest_list'
  const restaurants = await backend.json<{ nameEn: string }[]>(`${path}.ashx?mall_id=5`)
  expect(restaurants.map(({ nameEn }) => nameEn)).toContain('Kumori Noodle Bar')
  expect((await backend.call(`${path}?mall_id=x`)).status).toBe(400)
})

import { expect, logIn, openWithMall, test } from './journey'

const eachField = (change: (value: unknown) => unknown) => (entry: unknown) =>
  entry instanceof Object && !Array.isArray(entry)
    ? Object.fromEntries(Object.entries(entry).map(([name, value]) => [name, change(value)]))
    : change(entry)

/** Typical errors of services in an entry. */
const slips = {
  'null in its place': () => null,
  'null in each field': eachField(() => null),
  'no fields': eachField(() => undefined),
  'texts for numbers, and numbers for texts': eachField(value => {
    if (typeof value === 'number') return 'many'
    return typeof value === 'string' ? 7 : value
  }),
  'records for lists': eachField(value => (Array.isArray(value) ? {} : value)),
}

/** A page, opened by a link or from the previous page, and the second entries of its lists. */
const visits = [
  ['link', 'viphome', 'Clay, shaped by hand', 'Fig Candle', 'Try headphones at home'],
  ['button', 'Inbox', 'Your bouquet is ready'],
  ['link', 'viphome'],
  ['tab', 'Experience', 'Old Teas, Rarely Poured'],
  ['button', 'Mall Events', 'Lantern Making for Children'],
  ['tab', 'Member Exclusive', 'Little Chefs'],
  ['tab', 'My Events', 'Yoga under the Glass Roof'],
  ['link', 'viphome'],
  ['link', 'rewardlist/1', 'Seasonal Bouquet'],
  ['tab', 'Events', 'Little Chefs'],
  ['link', 'viphome'],
  ['tab', 'Offer'],
  ['button', 'View More', 'Up to 30% off leather bags'],
  ['link', 'facilwashroom/2', 'Next to Shop 114'],
  ['link', 'viphome'],
  ['tab', 'Shops', 'Ninth Basket'],
  ['button', 'New Shops', 'Hollis Thread'],
  ['link', 'viphome'],
  ['button', 'Which mall are you going?'],
  ['radio', 'Zarvo'],
  ['button', '1 Zarvo Square'],
  ['button', 'Floor Plan', 'L2'],
  ['link', 'foodpickup/34', 'Kumori Noodle Bar'],
  ['tab', 'Queue', 'Dolsan'],
  ['tab', 'Booking', 'Dolsan'],
  ['tab', 'Directory', 'Dolsan'],
  ['link', 'foodorderinghistory', 'Collected'],
  ['link', 'movielisting/29', 'Two Umbrellas'],
  ['button', 'Two Umbrellas', 'House 4'],
  ['link', 'myrewards', 'Two Hours of Free Parking'],
  ['link', 'feature/42', 'Fig Candle'],
  ['link', 'brandlist/12', 'Lantern Lane Roast'],
  ['link', 'parking'],
  ['tab', 'Parking Lot', 'Tessel Court South Court'],
  ['link', 'autopay', 'VN882'],
  ['link', 'vippoint', '1200', 'Little Chefs'],
  ['link', 'mywallet', '7730'],
  ['link', 'uploadreceipt'],
  ['button', 'Close', 'Kumori Noodle Bar'],
  ['link', 'sidemenu', 'Kids Club'],
  ['button', 'Year Round'],
  ['button', 'MERCHANT', 'Every tenth book is free'],
] as const

for (const [slip, change] of Object.entries(slips)) {
  test(`a first entry with ${slip} leaves the page and the second one`, async ({
    page,
    standIn,
  }) => {
    test.slow()
    await page.addInitScript(() => {
      if (window === window.top) localStorage.setItem('NEVER_SHOW_UPLOAD_RECEIPT_GUIDELINE', 'true')
    })
    const spoil = (_name: string, value: unknown) => {
      const isList = Array.isArray(value) && value.length > 1
      return isList ? value.map((entry: unknown, index) => (index ? entry : change(entry))) : value
    }
    await page.route(/^(?!.*_device)/, async route => {
      const response = await route.fetch()
      const isData = response.headers()['content-type']?.includes('json')
      if (!isData) return route.fulfill({ response })
      const json = JSON.parse(await response.text(), spoil) as unknown
      return route.fulfill({ response, json })
    })
    await openWithMall(page, 'Zarvo')
    await logIn(page)
    const inFront = page.locator(':not([aria-hidden=true] *)')
    for (const [way, name, ...seconds] of visits) {
      if (way === 'link') {
        await standIn.control('link', { url: `dizeveredid://${name}` })
      } else {
        const target = page.getByRole(way, { name, exact: way === 'tab' })
        await target.first().click()
      }
      for (const second of seconds) {
        await expect(page.getByText(second).and(inFront).first(), name).toBeVisible()
      }
    }
    // Other requests of the last page may fail now.
    await page.unrouteAll({ behavior: 'ignoreErrors' })
  })
}

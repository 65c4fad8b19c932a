import type { Locator, Page } from '@playwright/test'
import { expect, openLogin, test } from './journey'

const star = (page: Page, mall: string) => page.getByRole('checkbox', { name: `Favourite ${mall}` })
const confirm = (page: Page) => page.getByRole('button', { name: 'Confirm' })
const handles = (page: Page) => page.getByRole('slider')
const labels = (controls: Locator) =>
  controls.evaluateAll(all => all.map(one => one.getAttribute('aria-label')))

async function chooseAtFirstStart(page: Page, ...malls: string[]) {
  await page.goto('/')
  await expect(star(page, 'Zarvo')).toBeVisible()
  for (const mall of malls) await star(page, mall).click()
  await confirm(page).click()
  await expect(page.getByRole('button', { name: 'Which mall are you going?' })).toBeVisible()
}

async function openSettings(page: Page) {
  await page.evaluate(() => localStorage.setItem('VIP_INTRO', 'true'))
  await openLogin(page)
  await page.getByRole('button', { name: 'App Settings' }).click()
}

async function openFavorites(page: Page) {
  await page.getByRole('button', { name: 'Edit My Mall Preferences' }).click()
  await expect(page.getByText('My Favourite Malls')).toBeVisible()
}

test('a shopper chooses two malls, and finds them on top of the picker from then on', async ({
  page,
}) => {
  await chooseAtFirstStart(page, 'Zarvo', 'Solane Place')
  await page.reload()
  const picker = page.getByRole('button', { name: 'Which mall are you going?' })
  await expect(picker).toBeVisible()
  await picker.click()
  await expect(page.getByRole('radio').first()).toHaveText('Zarvo')
  await expect(page.getByRole('radio').nth(1)).toHaveText('Solane Place')
})

test('favourites are dragged into order, or moved by key, and stay so', async ({ page }) => {
  await chooseAtFirstStart(page, 'Zarvo', 'Orba', 'Mirello')
  await openSettings(page)
  await openFavorites(page)
  expect(await labels(handles(page))).toEqual(['Order Zarvo', 'Order Orba', 'Order Mirello'])

  const from = await handles(page).first().boundingBox()
  const to = await handles(page).nth(2).boundingBox()
  await page.mouse.move(from!.x + 20, from!.y + 20)
  await page.mouse.down()
  await page.mouse.move(to!.x + 20, to!.y + 20, { steps: 8 })
  await page.mouse.up()
  expect(await labels(handles(page))).toEqual(['Order Orba', 'Order Mirello', 'Order Zarvo'])

  await page.getByRole('slider', { name: 'Order Mirello' }).press('ArrowUp')
  expect(await labels(handles(page))).toEqual(['Order Mirello', 'Order Orba', 'Order Zarvo'])

  await confirm(page).click()
  await openFavorites(page)
  expect(await labels(handles(page))).toEqual(['Order Mirello', 'Order Orba', 'Order Zarvo'])
})

test('on a touch screen a held row moves, and a swipe over the rows scrolls', async ({ page }) => {
  await chooseAtFirstStart(page, 'Zarvo', 'Orba', 'Mirello')
  await openSettings(page)
  await openFavorites(page)
  const screen = await page.context().newCDPSession(page)
  const top = (await handles(page).first().boundingBox())!.y + 20

  async function slide(from: number, to: number, hold: number) {
    const touch = (type: 'touchStart' | 'touchMove', y: number) =>
      screen.send('Input.dispatchTouchEvent', { type, touchPoints: [{ x: 150, y }] })
    await touch('touchStart', from)
    await page.waitForTimeout(hold)
    for (let step = 1; step <= 8; step++) await touch('touchMove', from + ((to - from) * step) / 8)
    await screen.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] })
  }

  await slide(top, top + 144, 500)
  expect(await labels(handles(page))).toEqual(['Order Orba', 'Order Mirello', 'Order Zarvo'])
  await slide(top + 144, top, 0)
  await expect(page.getByText('My Favourite Malls')).not.toBeInViewport()
  expect(await labels(handles(page))).toEqual(['Order Orba', 'Order Mirello', 'Order Zarvo'])
})

test('a first start without the back ends says so, and goes on when they answer again', async ({
  page,
  standIn,
}) => {
  await standIn.control('answers', { path: 'mall/list', status: 0, times: 0 })
  await page.goto('/')
  await expect(page.getByText('U001')).toBeVisible()
  await page.getByRole('button', { name: 'OK' }).click()
  await standIn.control('reset')
  // The shopper looks at another tab, and comes back.
  await page.evaluate(() => {
    for (const value of ['hidden', 'visible']) {
      Object.defineProperty(document, 'visibilityState', { value, configurable: true })
      document.dispatchEvent(new Event('visibilitychange'))
    }
  })
  await expect(star(page, 'Zarvo')).toBeVisible()
})

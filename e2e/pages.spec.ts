import type { Page } from '@playwright/test'
import { expect, openLogin, openWithMall, test } from './journey'

const back = (page: Page) => page.getByRole('button', { name: 'Back', exact: true })
const openSettings = (page: Page) => page.getByRole('button', { name: 'Settings' }).last().click()

/** Returns all visible positions of the back arrow, from the left, while the page changes. */
async function followArrow(page: Page, act: () => Promise<void>) {
  await page.evaluate(() => {
    const places = new Set<number>()
    Object.assign(window, { places })
    const look = () => {
      const arrow = document.querySelector('[aria-label="Back"]')
      if (arrow?.checkVisibility()) places.add(arrow.getBoundingClientRect().x)
      requestAnimationFrame(look)
    }
    look()
  })
  await act()
  await expect(back(page)).toBeVisible()
  await page.waitForTimeout(500)
  return page.evaluate(() => [...(window as unknown as { places: Set<number> }).places])
}

test.describe('with animations', () => {
  test.use({ contextOptions: { reducedMotion: 'no-preference' } })

  test('a page slides in, rests where it belongs, and answers to the first tap', async ({
    page,
  }) => {
    await openWithMall(page)
    await openLogin(page)
    await page.waitForTimeout(500)
    const places = await followArrow(page, () => openSettings(page))
    expect(places.length).toBeGreaterThan(1)
    expect(places.at(-1)).toBe(Math.min(...places))
    const arrow = await back(page).boundingBox()
    await back(page).click()
    await expect(back(page)).toHaveCount(0)

    await page.waitForTimeout(500)
    await openSettings(page)
    await back(page).waitFor({ state: 'attached' })
    await page.mouse.click(arrow!.x + arrow!.width / 2, arrow!.y + arrow!.height / 2)
    await expect(page.getByLabel('Registered Mobile Number')).toBeVisible()
    await expect(back(page)).toHaveCount(0)
  })
})

test('with reduced motion a page appears at once', async ({ page }) => {
  await openWithMall(page)
  await openLogin(page)
  expect(await followArrow(page, () => openSettings(page))).toHaveLength(1)
})

test('the page before stays until the next has something to show, and then its way back', async ({
  page,
}) => {
  await openWithMall(page)
  await openLogin(page)
  let sendCode = () => {}
  const isAsked = new Promise<void>(resolve => (sendCode = resolve))
  await page.route('**/AppSettingsScreen*.js', async route => {
    await isAsked
    await route.continue()
  })
  const login = page.getByLabel('Registered Mobile Number')
  await openSettings(page)
  expect(await login.isVisible()).toBe(true)
  await expect(back(page)).toBeVisible()
  await expect(login).toBeHidden()
  sendCode()
  await expect(page.getByText('App Version')).toBeVisible()
})

test('a text far down has its height before it scrolls into view', async ({ page, standIn }) => {
  await page.setViewportSize({ width: 390, height: 480 })
  await openWithMall(page)
  await standIn.control('link', { url: 'dizeveredid://rewards/5/CC2004' })
  const terms = page.getByTitle('Book at least one day ahead')
  await terms.waitFor({ state: 'attached' })
  const before = await terms.boundingBox()
  expect(before!.y).toBeGreaterThan(480)
  expect(before!.height).toBeGreaterThan(20)
  await terms.scrollIntoViewIfNeeded()
  await page.waitForTimeout(500)
  expect((await terms.boundingBox())!.height).toBe(before!.height)
})

test("the app's own pictures bring their size", async ({ page }) => {
  await openWithMall(page)
  await openLogin(page)
  const name = await page.getByRole('img', { name: 'The Vantor' }).last().boundingBox()
  expect(name!.width / name!.height).toBeGreaterThan(3)
})

import type { Page } from '@playwright/test'
import {
  type Call,
  chooseMall,
  expect,
  logIn,
  openLogin,
  openWithMall,
  type StandIn,
  test,
} from './journey'

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name })
const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true })
const picker = (page: Page) => button(page, 'Which mall are you going?')

/** The malls whose offers, shops and events the page has requested; one list for each time. */
async function getLoads(standIn: StandIn) {
  const isLoad = ({ url }: Call) => url.includes('/offer/allmall')
  return (await standIn.calls())
    .filter(isLoad)
    .map(({ body }) => (body as { mallId: unknown }).mallId)
}

test('the page follows the choice of a mall, and loads once for each', async ({
  page,
  standIn,
}) => {
  await openWithMall(page)
  await expect(button(page, /^Lantern Evenings Solane Place/)).toBeVisible()
  await chooseMall(page, 'Hong Kong Island', 'Mirello')
  await expect(button(page, /Mirello$/).first()).toBeVisible()
  await expect(button(page, /Solane Place$/)).toHaveCount(0)

  await openLogin(page)
  await page.goBack()
  await tab(page, 'Home').click()
  await expect(picker(page)).toBeVisible()
  await button(page, 'Show all malls').click()
  await expect(button(page, /^Lantern Evenings Solane Place/)).toBeVisible()
  expect(await getLoads(standIn)).toEqual([[5], [8]])
})

test('lists that did not come can be asked for again', async ({ page, standIn }) => {
  await standIn.control('answers', { path: '/offer/allmall', status: 0 })
  await openWithMall(page)
  await button(page, 'Try Again').click()
  await expect(button(page, /^Lantern Evenings/).first()).toBeVisible()
})

test('a press counts for the control where it began, whatever comes over it', async ({ page }) => {
  await openWithMall(page)
  // Before that, "Loading..." may still appear.
  await expect(button(page, /^Lantern Evenings/).first()).toBeVisible()
  await tab(page, 'Me').hover()
  await page.mouse.down()
  await page.evaluate(() => {
    const cover = document.body.appendChild(document.createElement('div'))
    cover.style.cssText = 'position: fixed; inset: 0; z-index: 9999'
  })
  await page.mouse.up()
  await expect(page.getByLabel('Registered Mobile Number')).toBeVisible()
})

test.describe('with an advertisement', () => {
  test.use({ hasPopupAds: true })

  test('with slow services the page can be used after three seconds, and shows the last choice', async ({
    page,
    standIn,
  }) => {
    for (const path of ['campaignbubble/list', 'popupads/list']) {
      await standIn.control('answers', { path, delayMs: 20_000, times: 0 })
    }
    await openWithMall(page)
    await expect(page.getByText('Loading...')).toBeVisible()
    await expect(page.getByText('Loading...')).toBeHidden({ timeout: 10_000 })

    await standIn.control('answers', { path: '/offer/allmall', delayMs: 2000 })
    await chooseMall(page, 'Hong Kong Island', 'Mirello')
    await chooseMall(page, 'Kowloon', 'Zarvo')
    await expect(button(page, /Zarvo$/).first()).toBeVisible()
    await page.waitForTimeout(2000)
    await expect(button(page, /Mirello$/)).toHaveCount(0)
  })

  test('it opens once, and its cross closes it at once', async ({ page }) => {
    await openWithMall(page)
    await button(page, 'Close').click()
    await expect(button(page, 'Close')).toHaveCount(0)
    await logIn(page)
    await tab(page, 'Home').click()
    await expect(button(page, /^12,480/)).toBeVisible()
    await expect(button(page, 'Close')).toHaveCount(0)
  })

  test('its picture leads to what it is about', async ({ page, standIn }) => {
    const link = `${standIn.url}/faq/faq.html`
    const ad = { status: 'A', displayOrder: 1, name: 'Double Points', image: '', link }
    const body = { status: 'S000', content: { popUpAdsList: [ad] } }
    await standIn.control('answers', { path: 'popupads/list', body })
    await openWithMall(page)
    await expect(button(page, 'Double Points')).toBeVisible()
    // An earlier tap would count as one on the page below.
    await page.waitForTimeout(1000)
    await button(page, 'Double Points').click()
    await expect(page.getByText('Double Points')).toBeVisible()
    await expect(page.locator('iframe')).toHaveAttribute('src', /faq/)
  })
})

test('only a member who owes a parking fee sees it, before anything else', async ({
  page,
  standIn,
}) => {
  const record = { receiptNo: 'R-17', lpn: 'XK 2046', mallId: 5, carParkId: 1, driveOutTime: '' }
  const locked = { result: 0, FA: 1, FC: 1, FM: 1, PS: 1 }
  const body = { ...locked, outstandingAmt: 84, outstandingRecords: [record] }
  await openWithMall(page)
  await standIn.control('answers', { path: 'AppCheckStatus', body, times: 0 })
  await logIn(page)
  await tab(page, 'Home').click()
  await expect(page.getByText('XK 2046')).toBeVisible()
  await expect(button(page, 'Close')).toHaveCount(0)
})

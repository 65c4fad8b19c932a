import type { Page } from '@playwright/test'
import { chooseMall, expect, logIn, openLogin, openWithMall, submitLogin, test } from './journey'

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
const heading = (page: Page, name: string) => page.getByRole('heading', { name })
const code = (page: Page) => page.getByRole('img', { name: 'QR code' })
const pageInApp = (page: Page) => page.frameLocator('iframe')

test.beforeEach(({ page }) => openWithMall(page))

test('the introduction comes once, before the first login', async ({ page }) => {
  const introduction = pageInApp(page).getByRole('heading', { name: 'Welcome to The Vantor' })
  await page.evaluate(() => localStorage.removeItem('VIP_INTRO'))
  await page.getByRole('tab', { name: 'Me', exact: true }).click()
  await expect(introduction).toBeVisible()
  await button(page, 'Close').click()
  await expect(introduction).toBeHidden()
  await page.goBack()
  await button(page, 'Login to the vantor').click()
  await expect(page.getByLabel('Registered Mobile Number')).toBeVisible()
  await expect(introduction).toBeHidden()
})

test('a member shows the code at a till, and pages of the club know who comes', async ({
  page,
}) => {
  await logIn(page)
  const card = await button(page, 'MY QR CODE').boundingBox()
  const [x, y] = [card!.x + card!.width / 2, card!.y + card!.height / 2]
  await page.mouse.move(x, y)
  await page.mouse.down()
  await page.mouse.move(x - 80, y, { steps: 8 })
  await page.mouse.up()
  await expect(code(page)).toBeVisible()
  await code(page).click()

  await button(page, 'MY QR CODE').click()
  await expect(page.getByText('ID: 80426173')).toBeVisible()
  await expect(code(page)).toBeVisible()
  await button(page, 'Back').click()

  for (const name of ['Points Conversion', 'Quilo Account']) {
    await button(page, name).click()
    await expect(pageInApp(page).getByText('You have 12,480 points.')).toBeVisible()
    await pageInApp(page).getByRole('button').click()
  }
  await button(page, 'Kids Club').click()
  await expect(pageInApp(page).getByRole('heading', { name: 'Kids Club' })).toBeVisible()
  await button(page, 'Close').click()
  await button(page, 'My Wallet').click()
  await expect(page.getByText('**** **** **** 4821')).toBeVisible()
})

test('a guest who asks for the code gets it after the login, also on a bad line', async ({
  page,
}) => {
  await button(page, 'The Vantor menu').click()
  await button(page, 'Member ID').click()
  await submitLogin(page)
  await expect(page.getByText('ID: 80426173')).toBeVisible()

  await page.route(/memberProfile/, route => route.fulfill({ status: 500 }))
  await page.reload()
  await button(page, 'The Vantor menu').click()
  await button(page, 'Member ID').click()
  await button(page, 'OK').click()
  await page.unrouteAll()
  await button(page, 'Try Again').click()
  await expect(code(page)).toBeVisible()
})

test('a guest tells a mall what is wrong', async ({ page }) => {
  await chooseMall(page, 'Hong Kong Island', 'Solane Place')
  await openLogin(page)
  await page.goBack()
  await button(page, 'Feedback & Complaints').click()
  await button(page, 'Mall').click()
  await expect(pageInApp(page).getByText('Solane Place')).toBeVisible()
})

test('a logout wants to be confirmed, and the next member finds nothing of the last', async ({
  page,
  standIn,
}) => {
  await logIn(page)
  await button(page, 'Logout').click()
  await button(page, 'Cancel').click()
  await expect(heading(page, 'Julian Ho')).toBeVisible()
  await button(page, 'Logout').click()
  await page.goBack()
  await expect(button(page, 'Cancel')).toBeHidden()
  await button(page, 'Logout').click()
  await button(page, 'OK').dblclick()
  await expect(page.getByRole('tab', { name: 'Home', selected: true })).toBeVisible()
  const countLogouts = async () =>
    (await standIn.calls()).filter(({ url }) => url.endsWith('vipLogoutAPI')).length
  await expect.poll(countLogouts).toBe(1)
  await page.reload()
  await openLogin(page)
  await submitLogin(page, undefined, '60000007')
  await expect(heading(page, '梁家怡')).toBeVisible()
})

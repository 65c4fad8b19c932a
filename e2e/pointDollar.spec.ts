import type { Page } from '@playwright/test'
import { expect, logIn, openWithMall, test } from './journey'

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name })

test.beforeEach(async ({ page }) => {
  await openWithMall(page)
  await logIn(page)
})

test('a shop takes point dollars by a code, which counts once and for a minute', async ({
  page,
  standIn,
}) => {
  const openPointDollar = async () => {
    await button(page, 'The Vantor menu').click()
    await button(page, 'Point Dollar').click()
  }
  await openPointDollar()
  await button(page, /^20$/).click()
  await button(page, 'Confirm Payment').dblclick()
  await expect(page.getByRole('img', { name: 'QR code' })).toBeVisible()
  await standIn.control('till', { expire: true })
  await expect(page.getByText('No points are deducted')).toBeVisible()
  // The second tap must not reach the keys of the amount.
  await button(page, /^Confirm$/).dblclick()

  await button(page, 'Confirm Payment').click()
  await expect(page.getByRole('img', { name: 'QR code' })).toBeVisible()
  await standIn.control('tap', { title: 'News', body: 'Open today' })
  await openPointDollar()
  await expect(page.getByRole('img', { name: 'QR code' })).toBeVisible()
  await standIn.control('till')
  await expect(page.getByText('Payment Success')).toBeVisible()
  await button(page, /^Confirm$/).click()
  await expect(button(page, `POINTS BALANCE ${12_480 - 5000}`)).toBeVisible()
  const codes = (await standIn.calls()).filter(({ url }) => url.endsWith('dollar/create'))
  expect(codes).toHaveLength(2)
})

test('a shop reads an e-coupon, and nobody asks for it after the page has closed', async ({
  page,
  standIn,
}) => {
  const questions = async () =>
    (await standIn.calls()).filter(({ url }) => url.endsWith('coupon/status')).length
  await standIn.control('link', { url: 'dizeveredid://myrewards' })
  await button(page, /Two Film Tickets/).click()
  await button(page, 'Use Now').click()
  await expect.poll(questions).toBeGreaterThan(0)
  await button(page, 'Cancel').click()
  await button(page, 'Back').last().click()
  // The last request may still be running.
  await page.waitForTimeout(1000)
  const asked = await questions()
  await page.waitForTimeout(2500)
  expect(await questions()).toBe(asked)

  await button(page, /Two Film Tickets/).click()
  await button(page, 'Use Now').click()
  await expect(page.getByText('e-Coupon ID: CC2006')).toBeVisible()
  await standIn.control('till')
  await expect(page.getByText('Redemption Success')).toBeVisible()
  await button(page, /^Confirm$/).click()
  await expect(page.getByText('USED').first()).toBeVisible()
})

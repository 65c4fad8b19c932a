import type { Page } from '@playwright/test'
import { expect, logIn, openWithMall, type StandIn, test } from './journey'
import { phoneBeforeReceipt, takePhoto } from './phoneCamera'

test.use(phoneBeforeReceipt())

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name })

const countCalls = async (standIn: StandIn, path: string) =>
  (await standIn.calls()).filter(({ url }) => url.endsWith(path)).length

/** Confirms the hours with two quick taps, and returns to the car. */
async function confirm(page: Page, hours: string) {
  await button(page, 'Confirm').dblclick()
  await expect(page.getByText(`${hours} free parking has been redeemed.`)).toBeVisible()
  await button(page, 'Close').click()
}

/** Sends in a receipt, and returns to the list of today's receipts. */
async function uploadReceipt(page: Page, amount: string) {
  await button(page, 'Upload Receipt').click()
  await page.getByRole('tab', { name: '4 / 4' }).click()
  await button(page, 'Close').click()
  await takePhoto(page)
  await page.getByRole('radio', { name: 'Mastercard' }).click()
  await takePhoto(page)
  await page.getByRole('textbox', { name: 'Amount (HK$)' }).fill(amount)
  await button(page, 'Submit').click()
  await button(page, 'Check Receipt Status').click()
  await expect(page.getByText('PROCESSING', { exact: true })).toBeVisible()
}

test('a member takes two free hours for points and one for a receipt, each of them once', async ({
  page,
  standIn,
}) => {
  // Slow, because a receipt is only checked after 20 seconds.
  test.slow()
  await standIn.control('parked', { plate: 'QE1068', minutes: 100 })
  await openWithMall(page)
  await logIn(page)
  await standIn.control('link', { url: 'dizeveredid://parking' })
  const amount = page.getByLabel(/^Outstanding Amount/)
  await expect(amount).toHaveText(/\$56/)

  await button(page, /BY POINT/).click()
  await button(page, 'Increase Hour(s)').click()
  await expect(page.getByText('400', { exact: true })).toBeVisible()
  // The touch areas of the two links must not overlap.
  const terms = page.getByRole('link', { name: 'Parking Privileges' })
  await terms.click({ trial: true, position: { x: 250, y: 9 } })
  await button(page, 'Redeem').click()
  await standIn.control('answers', { path: 'licensePlateList', status: 0 })
  await confirm(page, '2 hours')
  // The old fee is not shown any more.
  await expect(button(page, 'PAYMENT')).toBeHidden()
  await button(page, 'Try Again').click()
  await expect(amount).toHaveText(/\$24/)
  await expect(button(page, /BY POINT/)).toBeDisabled()

  await button(page, /BY SPENDING/).click()
  await uploadReceipt(page, '420')
  await expect(async () => {
    await button(page, 'Refresh').click()
    await expect(page.getByText('SUCCESSFUL', { exact: true })).toBeVisible({ timeout: 1000 })
  }).toPass()
  await button(page, 'Redeem Free Parking').click()
  await confirm(page, '1 hour')
  await expect(amount).toHaveText(/\$8/)

  expect(await countCalls(standIn, '/giftreservebybonuspoint')).toBe(1)
  expect(await countCalls(standIn, '/giftreservebyspending')).toBe(1)
})

test('free hours whose answer is lost are found at the car', async ({ page, standIn }) => {
  await standIn.control('parked', { plate: 'QE1068', minutes: 100 })
  await openWithMall(page)
  await logIn(page)
  await standIn.control('link', { url: 'dizeveredid://parking' })
  await button(page, /BY POINT/).click()
  await button(page, 'Increase Hour(s)').click()
  await button(page, 'Redeem').click()
  // The car parks receive the order, but the answer is lost.
  const reservation = '**/giftreservebybonuspoint'
  await page.route(reservation, async route => {
    await route.fetch()
    await standIn.control('answers', { path: 'licensePlateList', status: 0 })
    await route.abort()
  })
  await button(page, 'Confirm').click()
  await expect(page.getByText(/^We don’t know yet whether your free parking/)).toBeVisible()
  await button(page, 'OK').click()

  await page.unroute(reservation)
  await button(page, 'Confirm').click()
  await expect(page.getByText('2 hours free parking has been redeemed.')).toBeVisible()
  await expect(page.getByText('Your free parking lasts till')).toBeHidden()
  await expect(page.getByText('Connection to server failed')).toBeHidden()
  await button(page, 'Close').click()
  await expect(page.getByLabel(/^Outstanding Amount/)).toHaveText(/\$24/)
})

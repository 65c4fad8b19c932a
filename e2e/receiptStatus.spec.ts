import type { Page } from '@playwright/test'
import { signedHeaders } from '../backend/testClient'
import { type Call, expect, openWithMall, submitLogin, test } from './journey'

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name })

/** Sends in a receipt from today, like the member's other phone. */
async function sendReceipt(url: string, token: string, amount: number) {
  const transactionDate = new Intl.DateTimeFormat('sv', { timeZone: 'Asia/Hong_Kong' }).format()
  const reply = await fetch(`${url}/member-api/eng/spending/receiptupload`, {
    method: 'POST',
    headers: { 'content-type': 'application/json', ...signedHeaders(token) },
    body: JSON.stringify({
      mallId: 5,
      transactionDate,
      receiptList: [{ shop: { shopId: 5003 }, amount }],
    }),
  })
  expect(await reply.json()).toMatchObject({ status: 'S000' })
}

/** The token of the current member. */
const findToken = (calls: Call[]) =>
  calls.flatMap(({ headers }) => headers['x-api-token'] ?? [])[0]!

test('a member follows a receipt until it is approved, and sees why another was not', async ({
  page,
  standIn,
}) => {
  // Slow, because a receipt is only checked after 20 seconds.
  test.slow()
  await page.addInitScript(() => {
    if (window === window.top) localStorage.setItem('NEVER_SHOW_UPLOAD_RECEIPT_GUIDELINE', 'true')
  })
  await openWithMall(page)
  await standIn.control('link', { url: 'dizeveredid://uploadreceipt' })
  await submitLogin(page)
  // The question for a new receipt has a button for earlier ones.
  await page.getByRole('dialog').getByRole('button', { name: 'Close' }).click()
  await expect(button(page, /PROCESSING/).first()).toBeVisible()

  const token = findToken(await standIn.calls())
  for (const amount of [321, 321]) await sendReceipt(standIn.url, token, amount)
  const sent = button(page, /Ombrelle/)
  await button(page, 'Refresh').click()
  await expect(sent).toHaveText([/PROCESSING/, /PROCESSING/])
  await expect(async () => {
    await button(page, 'Refresh').click()
    await expect(sent).toHaveText([/REJECTED/, /SUCCESSFUL/], { timeout: 1000 })
  }).toPass()
  await sent.nth(1).click()
  await expect(sent.nth(1)).toContainText('Earned 321 Points')

  await button(page, 'FILTER').click()
  await page.getByRole('checkbox', { name: 'All' }).click()
  await page.getByRole('checkbox', { name: 'Rejected' }).click()
  await page.getByRole('checkbox', { name: 'Processing' }).click()
  await button(page, 'Confirm').click()
  await expect(button(page, /SUCCESSFUL|PROCESSING/)).toHaveCount(0)
  await sent.click()
  await expect(sent).toContainText('Receipt already used')

  // The points are there at once.
  await standIn.control('link', { url: 'dizeveredid://sidemenu' })
  await expect(button(page, `POINTS BALANCE ${12_480 + 321}`)).toBeVisible()
})

import type { Page } from '@playwright/test'
import { expect, openWithMall, test } from './journey'

const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true })

async function openQueues(page: Page) {
  await openWithMall(page)
  await page.getByRole('button', { name: 'Queue', exact: true }).click()
  await expect(page.getByRole('tab', { name: 'Queue', selected: true })).toBeVisible()
}

test.describe('with a position', () => {
  test.use({
    geolocation: { latitude: 22.2789, longitude: 114.1655 },
    permissions: ['geolocation'],
  })

  test('the restaurants of the three nearest malls show, the nearest first', async ({ page }) => {
    await openQueues(page)
    await expect(page.getByText('The nearest mall is')).toBeVisible()
    await expect(heading(page, 'Mirello')).toBeVisible()
    await expect(page.getByText(/^Mirello, /).first()).toBeVisible()
    await expect(heading(page, 'Solane Place')).toBeVisible()
    await page.mouse.move(200, 600)
    await expect(async () => {
      await page.mouse.wheel(0, 1500)
      await expect(page.getByText('Now the third nearest mall to you is')).toBeVisible({
        timeout: 300,
      })
    }).toPass()
  })
})

test('without a position the hub goes on with the first mall of the picker', async ({ page }) => {
  await openQueues(page)
  await expect(page.getByRole('button', { name: /^Which mall/ })).toHaveText('Solane Place')
  await expect(page.getByText(/^Solane Place, /).first()).toBeVisible()
  await expect(page.getByText('The nearest mall is')).toHaveCount(0)
})

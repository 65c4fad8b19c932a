import type { Page } from '@playwright/test'
import { expect, logIn, openWithMall, test } from './journey'

const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true })
const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true })
/** The card itself, not its bookmark. */
const offer = (page: Page, name: string) =>
  page.getByRole('button', { name: new RegExp(`^(?!Bookmark).*(${name})`) })
const anyOffer = 'Available at|Solane Place$'

async function openMerchantOffers(page: Page) {
  await openWithMall(page)
  await logIn(page)
  await page.getByRole('button', { name: /Year Round/ }).click()
  await page.getByRole('button', { name: /MERCHANT/ }).click()
}

test.describe('at Solane Place', () => {
  test.use({
    geolocation: { latitude: 22.2802, longitude: 114.1849 },
    permissions: ['geolocation'],
  })

  test('a bookmark on the page of an offer shows in the list, which keeps its order and filter', async ({
    page,
  }) => {
    await openMerchantOffers(page)
    await expect(offer(page, anyOffer).first()).toContainText('leather bags')

    await button(page, 'Sort & Filter').click()
    await expect(page.getByRole('radio', { name: 'Nearby' })).toBeChecked()
    await page.getByRole('radio', { name: 'Shop name (Z-A)' }).click()
    await button(page, 'Confirm').click()
    await expect(offer(page, anyOffer).first()).toContainText('running shoes')

    await offer(page, 'running shoes').click()
    await expect(page.getByRole('heading', { name: 'Stride Harbour' })).toBeVisible()
    await expect(page.getByText('Solane Place, 110')).toBeVisible()
    await button(page, /^Bookmark/).click()
    await expect(button(page, /^Bookmark/)).toHaveAttribute('aria-pressed', 'true')
    await page.goBack()
    await expect(offer(page, anyOffer).first()).toContainText('running shoes')
    await expect(button(page, /^Bookmark/).first()).toHaveAttribute('aria-pressed', 'true')

    await tab(page, 'Bookmark').click()
    await expect(offer(page, anyOffer)).toHaveCount(1)
    await button(page, /^Bookmark/).click()
    await button(page, 'EXPLORE NOW').click()
    await expect(offer(page, anyOffer).first()).toContainText('leather bags')
  })
})

test('merchant offers that did not come can be asked for again', async ({ page, standIn }) => {
  await standIn.control('answers', { path: 'data/offers.json', status: 0 })
  await openMerchantOffers(page)
  await button(page, 'OK').click()
  await button(page, 'Try Again').click()
  await expect(offer(page, 'leather bags')).toBeVisible()
})

test('a promotion is news and a tip for earning points, and bookmarked as either', async ({
  page,
  standIn,
}) => {
  await openWithMall(page)
  const promotion = button(page, 'Rainy Day Rewards').first()
  await promotion.click()
  await expect(page.getByRole('heading', { name: 'Rainy Day Rewards' })).toBeVisible()
  await expect(page.getByText('Promotion Period')).toBeVisible()
  await button(page, /^Bookmark/).click()
  await expect(button(page, /^Bookmark/)).toHaveAttribute('aria-pressed', 'true')
  // The home page still has the promotion as it was loaded.
  await button(page, 'Back').click()
  await promotion.click()
  await expect(button(page, /^Bookmark/)).toHaveAttribute('aria-pressed', 'true')

  await standIn.control('link', { url: 'dizeveredid://earn/701' })
  await expect(page.getByRole('heading', { name: 'EARN' })).toBeVisible()
  await expect(page.getByRole('tab', { name: 'Home', selected: true })).toBeVisible()
  await expect(button(page, /^Bookmark/)).toHaveAttribute('aria-pressed', 'false')

  await page.reload()
  await expect(page.getByRole('tablist').last()).toBeVisible()
  await standIn.control('link', { url: 'dizeveredid://whatson/701' })
  await expect(button(page, /^Bookmark/)).toHaveAttribute('aria-pressed', 'true')
})

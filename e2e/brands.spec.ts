import type { Page } from '@playwright/test'
import { expect, openWithMall, test } from './journey'

const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true })

test('a link leads to the brands, which are narrowed down, and one of them to its rewards', async ({
  page,
  standIn,
}) => {
  await openWithMall(page)
  await standIn.control('link', { url: 'qelo://brandlist/1' })
  await expect(button(page, 'Ardenne Vale')).toBeVisible()

  await button(page, 'Filter').click()
  await page.getByRole('checkbox', { name: 'Books & Gifts' }).click()
  await button(page, 'Confirm').dblclick()
  await expect(button(page, 'Peony Post')).toBeVisible()
  await expect(button(page, 'Ardenne Vale')).toHaveCount(0)

  // A choice has no effect before it is confirmed, and "back" closes only one page.
  await button(page, 'Filter').click()
  await page.getByRole('checkbox', { name: 'Books & Gifts' }).click()
  await button(page, 'Cancel').click()
  await button(page, 'Peony Post').click()
  await expect(page.getByText('SOLANE PLACE 117')).toBeVisible()
  await button(page, /^Bookmark/)
    .first()
    .click()
  await button(page, 'Back').click()
  await expect(button(page, 'Peony Post')).toBeVisible()
  await page.getByRole('tab', { name: 'Bookmarks' }).click()
  await expect(page.getByRole('button', { name: /Seasonal Bouquet/ }).first()).toBeVisible()
})

test('a tap ends the typing, and opens also what will not be found', async ({ page, standIn }) => {
  await openWithMall(page)
  await standIn.control('link', { url: 'qelo://brandlist/1' })
  await page.getByLabel('Search for Brand').fill('peony')
  await button(page, 'Ardenne Vale').click({ delay: 50 })
  await expect(page.getByRole('heading', { name: 'Ardenne Vale' })).toBeVisible()
  await button(page, 'Back').click()
  await expect(button(page, 'Peony Post')).toBeVisible()
  await expect(button(page, 'Ardenne Vale')).toHaveCount(0)
  // After the cross, all brands are shown again.
  await page.getByLabel('Search for Brand').click()
  await button(page, 'Clear').click({ delay: 50 })
  await expect(button(page, 'Ardenne Vale')).toBeVisible()
})

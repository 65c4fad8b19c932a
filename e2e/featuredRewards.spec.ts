import { expect, openWithMall, test } from './journey'

test('featured rewards show by category, and keep their bookmarks', async ({ page, standIn }) => {
  await openWithMall(page)
  await standIn.control('link', { url: 'dizeveredid://feature/42' })
  const tile = (name: string) => page.getByRole('button', { name }).first()
  const workshop = page.getByRole('button', { name: 'Bookmark' }).nth(3)
  await expect(tile('Potter’s Wheel Workshop')).toBeVisible()
  await workshop.click()
  await expect(workshop).toHaveAttribute('aria-pressed', 'true')
  // Scrolling shows the second page of six rewards.
  await tile('Canvas Market Tote').scrollIntoViewIfNeeded()
  await expect(tile('Little Chefs')).toBeVisible()

  await page.getByRole('tab', { name: 'A Table for Two' }).click()
  await expect(tile('Dinner by the Stage')).toBeVisible()
  await page.getByRole('tab', { name: 'Made by Hand' }).click()
  await expect(workshop).toHaveAttribute('aria-pressed', 'true')
  await page.getByRole('button', { name: 'Close' }).click()
  await expect(page.getByRole('tab', { name: 'Home', selected: true })).toBeVisible()
})

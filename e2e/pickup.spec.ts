import { expect, openWithMall, submitLogin, test } from './journey'

test('a guest logs in on the way to a meal, and the restaurant knows who orders it', async ({
  page,
  standIn,
}) => {
  await openWithMall(page)
  await standIn.control('link', { url: 'dizeveredid://foodordering' })
  const restaurant = page.getByRole('button', { name: 'Lantern Lane Roast' })
  await restaurant.click()
  await submitLogin(page)

  await restaurant.click()
  const partner = page.frameLocator('iframe').last()
  await expect(partner.getByText('Member ID: 80426173')).toBeVisible()
  await page.getByRole('button', { name: 'Close' }).click()

  await page.getByRole('button', { name: 'My Orders' }).click()
  await expect(page.getByText('My Orders').last()).toBeVisible()
})

test('the search box makes room on the way down, and is back on the way up', async ({
  page,
  standIn,
}) => {
  await openWithMall(page)
  await standIn.control('link', { url: 'dizeveredid://foodordering' })
  await page.getByRole('button', { name: 'Lantern Lane Roast' }).hover()
  const box = page.getByLabel('Find a restaurant?')
  await expect(box).toBeInViewport()
  await page.mouse.wheel(0, 500)
  await expect(box).not.toBeInViewport()
  await page.mouse.wheel(0, -60)
  await expect(box).toBeInViewport()
})

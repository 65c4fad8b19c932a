import { expect, openWithMall, test } from './journey'

test('links show how busy a mall is, however slow the start, and take the place of one another', async ({
  page,
  standIn,
}) => {
  await standIn.control('answers', { path: 'switches/zarvo.json', delayMs: 2000 })
  await openWithMall(page)
  await standIn.control('link', { url: 'dizeveredid://facilwashroom/5' })
  await expect(page.getByText('Next to Shop 217').first()).toBeVisible()
  await expect(page.getByText('Suspended')).toBeVisible()

  await standIn.control('link', { url: 'dizeveredid://facilccc/2' })
  await page.getByRole('button', { name: 'Map Next to Shop 112' }).click()
  await expect(page.getByText('FLOOR PLAN')).toBeVisible()

  for (const title of ['FLOOR PLAN', 'AVAILABILITY']) {
    await expect(page.getByText(title)).toBeVisible()
    await page.getByRole('button', { name: 'Back' }).click()
  }
  await expect(page.getByRole('tab', { name: 'Home' })).toBeVisible()
})

test('the customer care centre leads to what it offers', async ({ page, standIn }) => {
  await openWithMall(page)
  await standIn.control('link', { url: 'dizeveredid://facilccc/5' })
  await page.frameLocator('iframe').getByRole('link').click()
  await expect(page.getByText('SERVICES & FACILITIES')).toBeVisible()
})

import { chooseMall, expect, openWithMall, test } from './journey'

test('a shop is found in the directory, looked at and bookmarked', async ({ page, standIn }) => {
  const tab = (name: string) => page.getByRole('tab', { name, exact: true }).last()
  const box = page.getByPlaceholder('Find a shop?')
  const shop = page.getByRole('button', { name: /^Summit Lane/ })
  await openWithMall(page)
  await page.getByRole('button', { name: /^Lantern Evenings Solane Place/ }).waitFor()
  await chooseMall(page, 'Hong Kong Island', 'Solane Place')
  await page.getByRole('button', { name: 'Shop Directory' }).click()

  await tab('Shopping').click()
  await box.fill('lane')
  await expect(page.getByText('Peony Post')).toHaveCount(0)
  await shop.click()
  await expect(page.getByRole('heading', { name: 'Summit Lane' }).last()).toBeVisible()
  await page.getByRole('button', { name: 'Bookmark' }).last().click()
  await page.getByRole('button', { name: 'Back' }).last().click()

  // The search is kept, and the full name is added to the history.
  await expect(box).toHaveValue('lane')
  await box.fill('')
  await expect(page.getByRole('button', { name: 'Summit Lane', exact: true })).toBeVisible()
  await tab('My Bookmarks').click()
  await expect(shop).toBeVisible()
  const views = JSON.stringify(await standIn.calls()).match(/"(shopping|dining)_list"/g)
  expect(new Set(views)).toEqual(new Set(['"dining_list"', '"shopping_list"']))
})

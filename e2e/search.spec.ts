import { expect, logIn, openWithMall, test } from './journey'

test('keywords come back under the empty field, for the mouse and for keys', async ({ page }) => {
  await openWithMall(page)
  await logIn(page)
  await page.getByRole('button', { name: 'Edit Personal Information' }).click()
  await page.getByRole('button', { name: 'District' }).click()
  const field = page.getByPlaceholder('Enter Location Name to Search')
  const button = (name: string) => page.getByRole('button', { name, exact: true })
  const history = page.getByRole('heading', { name: 'Search History' })
  for (const keyword of ['Tai', 'Kai Tak', 'Central']) {
    await field.fill(keyword)
    await field.press('Enter')
  }
  await button('Clear').click()
  await button('Remove Central').click()
  await expect(button('Central')).toBeHidden()

  // A tap on a short keyword must not hit its cross.
  const word = button('Tai').getByText('Tai')
  const { width } = (await word.boundingBox())!
  await word.click({ position: { x: width - 1, y: 1 } })
  await expect(field).toHaveValue('Tai')
  await button('Clear').click()
  await button('Kai Tak').click()
  await expect(field).toHaveValue('Kai Tak')
  await expect(history).toBeHidden()
  await expect(button('New Territories')).toBeHidden()

  await page.reload()
  await page.getByRole('tab', { name: 'Me', exact: true }).click()
  await page.getByRole('button', { name: 'Edit Personal Information' }).click()
  await page.getByRole('button', { name: 'District' }).click()
  await field.focus()
  for (const _ of ['to "Clear All"', 'to the first keyword']) await page.keyboard.press('Tab')
  await expect(button('Kai Tak')).toBeFocused()
  await page.keyboard.press('Enter')
  await expect(field).toHaveValue('Kai Tak')

  await field.fill('')
  await history.click()
  await expect(history).toBeHidden()
})

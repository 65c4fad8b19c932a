import { expect, openWithMall, submitLogin, test } from './journey'

test('a guest logs in for the wallet, and shows the staff who collects a gift', async ({
  page,
}) => {
  const button = (name: string | RegExp) => page.getByRole('button', { name })
  const tab = (name: string) => page.getByRole('tab', { name, exact: true }).last()
  await openWithMall(page)
  await tab('Rewards').click()
  await button(/^Rewards$/).click()
  await tab('My Rewards').click()
  await button('LOGIN NOW').click()
  await submitLogin(page)

  await button('FILTER BY').click()
  await page.getByRole('checkbox', { name: 'Collected / Used' }).click()
  await button('Confirm').click()
  await expect(page.getByText('Canvas Market Tote')).toBeVisible()
  await expect(button(/Seasonal Bouquet/)).toHaveCount(0)
  await button('FILTER BY').click()
  await page.getByRole('checkbox', { name: 'ALL' }).click()
  await button('Confirm').click()

  await button(/Seasonal Bouquet/).click()
  await expect(page.getByText('For Staff Use')).toBeVisible()
  await expect(page.getByRole('img', { name: 'QR code' })).toBeVisible()
  await button('Back').last().click()
  await expect(button(/Seasonal Bouquet/)).toBeVisible()
})

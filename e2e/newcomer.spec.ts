import { expect, openLogin, openWithMall, submitLogin, test } from './journey'

test('a newcomer registers, logs in, buys a flash deal and finds it in My Rewards', async ({
  page,
}) => {
  const button = (name: string) => page.getByRole('button', { name, exact: true }).last()
  const site = page.frameLocator('iframe').last()
  const fill = async (phone: string, password: string) => {
    await site.getByLabel('Mobile Number').fill(phone)
    await site.getByLabel('Password').fill(password)
  }
  const [phone, password] = ['6123 4567', 'Welcome88']
  await openWithMall(page)
  await openLogin(page)
  await button('Register Now').click()
  await fill('60000001', 'short')
  await site.getByRole('button', { name: 'Join Now' }).click()
  await expect(site.getByText('This number is registered already.')).toBeVisible()
  await expect(site.getByLabel('Password')).toHaveAttribute('aria-invalid', 'true')
  await fill(phone, password)
  await site.getByRole('button', { name: 'Join Now' }).dblclick()
  await site.getByRole('button', { name: 'Back to the Login' }).click()

  await submitLogin(page, password, '61234567')
  const names = page.getByRole('group', { name: 'English Name' })
  await names.getByLabel('Last Name').fill('Lee')
  await names.getByLabel('First Name').fill('Ada')
  for (const [field, choice] of [
    ['Age', '41'],
    ['Birthday Month', '12'],
  ] as const) {
    await page.getByRole('combobox', { name: field }).click()
    await button(choice).click()
  }
  await page.getByRole('textbox', { name: 'Email Address' }).fill('ada@example.com')
  await page.getByRole('button', { name: 'District' }).click()
  await page.getByPlaceholder('Enter Location Name to Search').fill('kai tak')
  await page.getByRole('button', { name: 'Kowloon' }).click()
  await page.getByRole('radio', { name: 'Kai Tak' }).click()
  await button('Save').click()
  await button('Close').click()

  await page.getByRole('tablist').last().getByRole('tab', { name: 'Rewards' }).click()
  await button('Flash Deals').click()
  await site.getByText('Enter the sale').click()
  await site.getByRole('link', { name: 'Buy for HK$880' }).click()
  await fill(phone, 'else')
  await site.getByRole('button', { name: 'Log In and Pay' }).click()
  await expect(site.getByText('The mobile number or password is incorrect.')).toBeVisible()
  await fill(phone, password)
  await site.getByRole('button', { name: 'Log In and Pay' }).click()
  // "Back" returns to the refused form, which can be submitted again.
  await expect(site.getByRole('button', { name: 'Confirm the payment' })).toBeVisible()
  await page.evaluate(() => window.history.back())
  await fill(phone, password)
  await site.getByRole('button', { name: 'Log In and Pay' }).dblclick()
  await site.getByRole('button', { name: 'Confirm the payment' }).dblclick()
  await site.getByRole('link', { name: 'Back to The Vantor' }).click()

  await expect(page.getByRole('tab', { name: 'My Rewards', selected: true })).toBeVisible()
  await expect(page.getByRole('button', { name: /Wireless Headphones/ })).toHaveCount(1)
})

import { expect, logIn, openWithMall, test } from './journey'

test('the fee of a parked car grows, is paid by card, and leaves that car 15 minutes to go', async ({
  page,
  standIn,
}) => {
  await standIn.control('gate', { plate: 'VN882' })
  await openWithMall(page)
  await logIn(page)
  await page.getByRole('tab', { name: 'Home', exact: true }).click()
  await page
    .getByRole('button', { name: /^Entry Time/ })
    .first()
    .click()
  const amount = page.getByLabel(/^Outstanding Amount/)
  await expect(amount).toHaveText(/\$28/)

  await standIn.control('parked', { plate: 'QE1068', minutes: 30 })
  await page.getByRole('tab', { name: 'Setting' }).click()
  await page.getByRole('tab', { name: 'Member Parking' }).click()
  await expect(amount).toHaveText(/\$36/)

  await page.getByRole('button', { name: 'PAYMENT' }).click()
  await page.getByRole('button', { name: 'Credit Card', exact: true }).click()
  await page.getByRole('button', { name: 'Check Out' }).dblclick()
  const thanks = page.getByRole('heading', { name: 'THANK YOU!' })
  await expect(thanks).toBeVisible()
  await expect(page.getByRole('status')).toContainText('15 minutes')
  await expect(amount).toHaveText(/\$0/)
  const payments = (await standIn.calls()).filter(({ url }) => url.endsWith('/commitMGPSPayment'))
  expect(payments.map(({ body }) => body)).toMatchObject([{ carRegMark: 'QE1068', amount: 36 }])

  await page.getByRole('tab', { name: '2 / 3' }).click()
  await expect(page.getByRole('button', { name: 'PAYMENT' })).toBeVisible()
  await expect(thanks).toHaveCount(0)
})

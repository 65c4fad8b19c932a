import { expect, logIn, openWithMall, submitLogin, openLogin, test } from './journey'

test('a parked car shows on the home page for as long as it is parked', async ({
  page,
  standIn,
}) => {
  const nothing = { errorCode: '0000', content: [] }
  await standIn.control('answers', { path: 'realTimeOrderStatus', body: nothing, times: 0 })
  await openWithMall(page)
  await logIn(page)
  const home = page.getByRole('tab', { name: 'Home', exact: true })
  await home.click()
  const car = page.getByRole('button', { name: /^Entry Time/ })
  await expect(car).toBeVisible()

  await standIn.control('answers', { path: 'parkingInfo', body: { carList: [] }, times: 0 })
  await page.getByRole('tab', { name: 'Me', exact: true }).click()
  await home.click()
  await expect(car).toHaveCount(0)
})

test('who owes a parking fee pays it before anything else', async ({ page }) => {
  await openWithMall(page)
  await openLogin(page)
  await submitLogin(page, undefined, '60000013')
  await page.getByRole('tab', { name: 'Home', exact: true }).click()
  const notice = page.getByRole('dialog', { name: 'Outstanding Fee' })
  await expect(notice.getByText('TR 4406')).toBeVisible()
  await expect(notice.getByText('$96')).toBeVisible()
  await page.keyboard.press('Escape')
  await notice.getByRole('button', { name: 'Pay now' }).click()
  await expect(notice).toHaveCount(0)
})

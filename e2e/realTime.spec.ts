import { expect, logIn, openWithMall, submitLogin, openLogin, test } from './journey'
import { bookingAt, keepOnPhone, ticketAt } from './phoneRecords'

test('a parked car shows on the home page for as long as it is parked', async ({
  page,
  standIn,
}) => {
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

test('a member who owes a parking fee pays it before anything else', async ({ page }) => {
  await openWithMall(page)
  await openLogin(page)
  await submitLogin(page, undefined, '60000013')
  await page.getByRole('tab', { name: 'Home', exact: true }).click()
  const notice = page.getByRole('dialog', { name: 'Outstanding Fee' })
  await expect(notice.getByText('TR4406')).toBeVisible()
  await expect(notice.getByText('$96')).toBeVisible()
  await page.keyboard.press('Escape')
  await notice.getByRole('button', { name: 'Pay now' }).click()
  await expect(notice).toHaveCount(0)
})

test('a queue ticket shows until its number is long past, and a table until it was used', async ({
  page,
  standIn,
}) => {
  await openWithMall(page)
  const day = new Date().toLocaleDateString('en-CA', { timeZone: 'Asia/Hong_Kong' })
  await keepOnPhone(page, database => {
    database.upsert('DiningTicket', ticketAt('kumori-noodle-bar', 1, 'A052'))
    const booking = bookingAt('emberline', 2, day.replaceAll('-', '/'), '23:30')
    database.upsert('DiningBookingReservation', booking)
  })
  await page.reload()
  const ticket = page.getByRole('button', { name: /^Kumori Noodle Bar\s*A052/ })
  const table = page.getByRole('button', { name: /^Emberline.*23:30/ })
  await expect(ticket).toBeVisible()
  await expect(table).toBeVisible()

  const body = { currentQueue: 'A063' }
  await standIn.control('answers', { path: 'get_queue', body, times: 0 })
  await page.getByRole('tab', { name: 'Me', exact: true }).click()
  await page.getByRole('button', { name: 'Close' }).click()
  await page.getByRole('tab', { name: 'Home', exact: true }).click()
  await expect(ticket).toHaveCount(0)
  await expect(table).toBeVisible()
})

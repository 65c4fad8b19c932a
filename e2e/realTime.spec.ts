import { storesOf } from '../backend/world/stores'
import { expect, logIn, openWithMall, submitLogin, openLogin, test } from './journey'
import { keepOnPhone } from './phoneRecords'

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
  const place = (key: string) => {
    const { id, mallId } = storesOf(5).find(({ brand }) => brand.key === key)!
    return { mall_id: mallId, shop_id: id, rId: id, phase_id: 1, ticket_type: 1, alertType: 0 }
  }
  const guest = { title: 1, name: 'JULIAN HO', phoneNum: '60000001', noOfPeople: 2 }
  const now = new Date()
  await keepOnPhone(page, database => {
    database.upsert('DiningTicket', {
      ...place('kumori-noodle-bar'),
      ...guest,
      id: 'ticket',
      type: 'ticket',
      qId: 1,
      myQueue: 'A052',
      currentQueue: 'A040',
      exceedNo: 12,
      expired: false,
      suspendEn: '',
      suspendZht: '',
      suspendZhs: '',
      createdTime: now,
    })
    database.upsert('DiningBookingReservation', {
      ...place('emberline'),
      ...guest,
      id: 'booking',
      type: 'booking',
      revId: 2,
      revDate: now.toLocaleDateString('en-CA', { timeZone: 'Asia/Hong_Kong' }).replaceAll('-', '/'),
      revTime: '23:30',
      time: '',
      preference: '',
      purpose: '',
      sp_dishes: '[]',
    })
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

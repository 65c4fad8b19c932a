import type { Page } from '@playwright/test'
import { expect, logIn, openWithMall, type StandIn, test } from './journey'

const amount = (page: Page) => page.getByLabel(/^Outstanding Amount/)
const thanks = (page: Page) => page.getByRole('heading', { name: 'THANK YOU!' })

const openParkedCar = (page: Page) =>
  page
    .getByRole('button', { name: /^Entry Time/ })
    .first()
    .click()

async function payByCard(page: Page) {
  await page.getByRole('button', { name: 'PAYMENT' }).click()
  await page.getByRole('button', { name: 'Credit Card', exact: true }).click()
  await page.getByRole('button', { name: 'Check Out' }).dblclick()
}

const findPayments = async (standIn: StandIn) =>
  (await standIn.calls()).filter(({ url }) => url.endsWith('/commitMGPSPayment'))

/** Makes a car park return its old data until it is allowed to learn of the payment. */
async function slowDownCarParks(page: Page) {
  let known: string | undefined
  let isSlow = true
  await page.route('**/parking-contactless/parkingInfo', async route => {
    const response = await route.fetch()
    known ??= await response.text()
    await route.fulfill(isSlow ? { response, body: known } : { response })
  })
  return { learn: () => void (isSlow = false) }
}

test('the fee of a parked car grows, is paid by card, and leaves that car 15 minutes to go', async ({
  page,
  standIn,
}) => {
  await standIn.control('gate', { plate: 'VN882' })
  await openWithMall(page)
  await logIn(page)
  await page.getByRole('tab', { name: 'Home', exact: true }).click()
  await openParkedCar(page)
  await expect(amount(page)).toHaveText(/\$28/)

  await standIn.control('parked', { plate: 'QE1068', minutes: 30 })
  await page.getByRole('tab', { name: 'Setting' }).click()
  await page.getByRole('tab', { name: 'Member Parking' }).click()
  await expect(amount(page)).toHaveText(/\$36/)

  await payByCard(page)
  await expect(thanks(page)).toBeVisible()
  await expect(page.getByRole('status')).toContainText('15 minutes')
  await expect(amount(page)).toHaveText(/\$0/)
  const payments = await findPayments(standIn)
  expect(payments.map(({ body }) => body)).toMatchObject([{ carRegMark: 'QE1068', amount: 36 }])

  await page.getByRole('tab', { name: '2 / 3' }).click()
  await expect(page.getByRole('button', { name: 'PAYMENT' })).toBeVisible()
  await expect(thanks(page)).toHaveCount(0)
})

test('a car park that is slow to learn of a payment asks for nothing, also after a restart', async ({
  page,
}) => {
  await openWithMall(page)
  await logIn(page)
  await slowDownCarParks(page)
  await page.getByRole('tab', { name: 'Home', exact: true }).click()
  await openParkedCar(page)
  await payByCard(page)
  await expect(thanks(page)).toBeVisible()
  await page.reload()
  await openParkedCar(page)
  await expect(amount(page)).toHaveText(/\$0/)
  await expect(page.getByRole('button', { name: 'PAYMENT' })).toHaveCount(0)
})

test('a fee whose answer was lost is taken once, though the app was started anew', async ({
  page,
  standIn,
}) => {
  await openWithMall(page)
  await logIn(page)
  const carParks = await slowDownCarParks(page)
  await page.route('**/commitMGPSPayment', async route => {
    await route.fetch()
    await route.abort()
  })
  await page.getByRole('tab', { name: 'Home', exact: true }).click()
  await openParkedCar(page)
  await payByCard(page)
  await expect(page.getByText('We don’t know yet whether this went through.')).toBeVisible()
  await expect(page.getByText('Connection to server failed')).toHaveCount(0)

  await page.reload()
  await openParkedCar(page)
  await payByCard(page)
  await expect(page.getByText('Your last try may have gone through.')).toBeVisible()
  carParks.learn()
  await page.getByRole('button', { name: 'Check again' }).click()
  await expect(thanks(page)).toBeVisible()
  expect(await findPayments(standIn)).toHaveLength(1)
})

test('of a plate that two car parks list, the car in front is paid for', async ({
  page,
  standIn,
}) => {
  await standIn.control('gate', { plate: 'QE1068', carPark: 52 })
  await openWithMall(page)
  await logIn(page)
  await page.getByRole('tab', { name: 'Home', exact: true }).click()
  await openParkedCar(page)
  await page.getByRole('tab', { name: '2 / 3' }).click()
  await expect(amount(page)).toHaveText(/\$4/)
  await payByCard(page)
  await expect(thanks(page)).toBeVisible()
  const payments = await findPayments(standIn)
  expect(payments.map(({ body }) => body)).toMatchObject([{ carparkId: 52, amount: 4 }])
  await page.getByRole('tab', { name: '1 / 3' }).click()
  await expect(amount(page)).toHaveText(/\$28/)
})

test('a fee that WeChat takes over a restart leads to the car, and leaves no page of the payment', async ({
  page,
}) => {
  await openWithMall(page)
  await logIn(page)
  await page.getByRole('tab', { name: 'Home', exact: true }).click()
  await openParkedCar(page)
  await page.getByRole('button', { name: 'PAYMENT' }).click()
  const opened = page.waitForEvent('popup')
  await page.getByRole('button', { name: 'WeChat' }).click()
  const weChat = await opened
  await weChat.getByRole('button', { name: 'Pay', exact: true }).click()
  await page.reload()
  await expect(page.getByRole('tablist').last()).toBeVisible()
  await weChat.getByRole('link', { name: 'Back to The Vantor' }).click()
  await expect(thanks(page)).toBeVisible()
  await page.getByRole('button', { name: 'Back' }).click()
  await expect(page.getByRole('tab', { name: 'Home', selected: true })).toBeVisible()
})

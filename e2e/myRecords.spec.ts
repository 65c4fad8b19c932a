import { readFile } from 'node:fs/promises'
import { toPartnerDay } from '../backend/world/partnerTime'
import { expect, openWithMall, type StandIn, test } from './journey'
import { bookingAt, keepOnPhone } from './phoneRecords'

const HOUR = 3_600_000

test('tickets show when their numbers are called, and are over after twelve hours', async ({
  page,
  standIn,
}) => {
  await openWithMall(page)
  const calls = page.getByText(/^A0\d\d$/)
  const queueAt = async (shopId: number) => {
    await standIn.control('link', { url: `qelo://dining/5/${shopId}` })
    await page.getByRole('button', { name: 'QUEUE AVAILABLE' }).click()
    await page.getByRole('checkbox', { name: /^I have read/ }).click()
    await page.getByRole('button', { name: 'Submit' }).click()
  }
  await queueAt(5037)
  await expect(calls).toHaveText(['A053', 'A045'])
  await queueAt(5040)
  await expect(calls).toHaveText(['A053', 'A045', 'A053', 'A045'])

  const called = { currentQueue: 'A053' }
  await standIn.control('answers', { path: 'get_queue', body: called, times: 0 })
  const back = page.getByRole('button', { name: 'Back' })
  await back.click()
  await expect(page.getByRole('button', { name: 'QUEUE AVAILABLE' })).toBeVisible()
  await back.click()
  await page.getByRole('button', { name: /^Emberline\s*A053/ }).click()
  await expect(calls).toHaveText(['A053', 'A053', 'A053', 'A053'])
  await expect(calls.first()).toHaveCSS('color', 'rgb(255, 255, 255)')

  await page.clock.setSystemTime(Date.now() + 12 * HOUR)
  await page.getByRole('tab', { name: 'My Bookmarks' }).click()
  await page.getByRole('tab', { name: 'My Record' }).click()
  await expect(page.getByText('No result is found')).toBeVisible()
})

/** Books a table for tomorrow evening at the restaurant. */
async function bookTable({ url }: StandIn) {
  const day = toPartnerDay(Date.now() + 24 * HOUR)
  const booking = bookingAt('emberline', 0, day, '19:30')
  const query = { r_id: booking.rId, rev_date: day, rev_time: '19:30', ppl: 2, name: 'HO' }
  const entries = Object.entries(query).map(([name, value]) => [name, String(value)])
  const reply = await fetch(
    `${url}/restaurant-queue/partner/make_rev.ashx?${new URLSearchParams(entries)}`,
  )
  return { ...booking, revId: ((await reply.json()) as { revId: number }).revId }
}

test('a booked table comes into the calendar, and is cancelled when the restaurant agrees', async ({
  page,
  standIn,
}) => {
  await openWithMall(page)
  const booking = await bookTable(standIn)
  await keepOnPhone(page, database => {
    database.upsert('DiningBookingReservation', booking)
  })
  await page.reload()
  await standIn.control('link', { url: 'qelo://foodpickup/5' })
  await page.getByRole('tab', { name: 'My Record' }).click()
  await page.getByRole('button', { name: /^Emberline/ }).click()
  await expect(page.getByLabel('Reservation Under The Name')).toHaveValue(/HO$/)

  const download = page.waitForEvent('download')
  await page.getByRole('button', { name: 'ADD TO CALENDAR' }).click()
  const file = await readFile(await (await download).path(), 'utf8')
  expect(file).toContain(`DTSTART:${booking.revDate.replaceAll('/', '')}T113000Z`)

  const refusal = { time: '', errorEn: 'It is too late to cancel.' }
  await standIn.control('answers', { path: 'cancel_rev', body: refusal })
  const cancel = async () => {
    await page.getByRole('button', { name: 'Cancel Booking' }).dblclick()
    await page.getByRole('button', { name: 'OK', exact: true }).click()
  }
  await cancel()
  await expect(page.getByText(refusal.errorEn)).toHaveCount(1)
  await page.getByRole('button', { name: 'OK', exact: true }).click()
  await cancel()
  await expect(page.getByRole('button', { name: '* Cancelled' })).toBeDisabled()
  await expect(page.getByRole('tab', { name: 'My Record', selected: true })).toBeVisible()
})

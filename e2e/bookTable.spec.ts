import type { Page } from '@playwright/test'
import { toPartnerDay } from '../backend/world/partnerTime'
import { expect, openWithMall, skipSplashVideo, test } from './journey'

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true })

const SATURDAY = 6

/** The next Saturday after today, by its name in the calendar. */
function findSaturday() {
  const day = new Date(toPartnerDay(Date.now()))
  do day.setDate(day.getDate() + 1)
  while (day.getDay() !== SATURDAY)
  const month = day.toLocaleString('en', { month: 'long' }).toUpperCase()
  return {
    month: `${month} ${day.getFullYear()}`,
    name: `${day.getDate()} ${month} ${day.getFullYear()}`,
  }
}

/** Searches for a restaurant, and opens its form. */
async function openForm(page: Page, tab: string, restaurant: string, bookNow: string) {
  await page.getByRole('tab', { name: tab, exact: true }).click()
  await page.getByRole('searchbox').fill(restaurant)
  const bookThere = page.getByRole('button', { name: `${bookNow} ${restaurant}` })
  await expect(bookThere).toHaveCount(1)
  await bookThere.click()
}

test('a table for four on Saturday is booked, with two dishes', async ({ page, standIn }) => {
  await openWithMall(page)
  await standIn.control('link', { url: 'qelo://foodpickup/5' })
  await openForm(page, 'Booking', 'Emberline', 'BOOK NOW')

  const saturday = findSaturday()
  await expect(page.getByText(/^[A-Z]+ 20\d\d$/)).toBeVisible()
  if (!(await page.getByText(saturday.month).isVisible())) await button(page, 'Next month').click()
  await button(page, saturday.name).click()
  await expect(page.getByRole('combobox', { name: '11:30 AM' })).toBeVisible()
  await page.getByRole('combobox', { name: '11:30 AM' }).click()
  await button(page, '07:30 PM').click()
  for (const _guest of [3, 4]) await button(page, 'Increase No. of Person(s)').click()
  await field(page, 'Surname').fill('Lam')

  await button(page, 'Select your Favorite DISHES PRE-ORDER').click()
  for (const dish of ['Charcoal Rib-eye for Two', 'Garden Bowl']) {
    await page
      .getByRole('group', { name: dish })
      .getByRole('button', { name: /Increase/ })
      .click()
  }
  await page.goBack()
  await expect(page.getByText('Garden Bowl x 1')).toBeVisible()

  // The telephone is still missing.
  await page.getByRole('checkbox', { name: /I have read/ }).click()
  await button(page, 'Submit').click()
  await expect(field(page, 'Tel No.')).toBeFocused()
  await field(page, 'Tel No.').fill('60000001')
  await button(page, 'Submit').click()
  await expect(page.getByRole('tab', { name: 'My Record', selected: true })).toBeVisible()
  await expect(page.getByText('Emberline').last()).toBeVisible()

  const booking = (await standIn.calls()).find(({ url }) => url.includes('make_rev'))
  expect(booking?.body).toMatchObject({
    rev_time: '19:30',
    ppl: 4,
    name: 'Lam',
    sp_dishes: [{ sdId: 701, sdQty: 1 }, { sdId: 702 }],
  })
})

test.describe('in Chinese', () => {
  test.use({ locale: 'zh-HK' })

  test('a restaurant without tables says so, and the form keeps its answers', async ({
    page,
    standIn,
  }) => {
    await skipSplashVideo(page)
    await page.goto('/')
    await page.getByRole('checkbox', { name: /晴嵐坊/ }).click()
    await button(page, '確認').click()
    await expect(page.getByRole('tablist').last()).toBeVisible()
    await standIn.control('link', { url: 'qelo://foodpickup/5' })
    await openForm(page, '訂座', '雙江', '立即訂座')
    await field(page, '姓氏').fill('陳')
    await field(page, '電話號碼').fill('60000001')
    await page.getByRole('checkbox', { name: /本人已閱讀/ }).click()
    await button(page, '提交').click()
    await expect(page.getByText('餐枱已訂滿。')).toBeVisible()
    await button(page, '確定').click()
    await expect(field(page, '姓氏')).toHaveValue('陳')
    await expect(page.getByRole('checkbox', { name: /本人已閱讀/ })).toBeChecked()
  })
})

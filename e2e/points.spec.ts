import { expect, openWithMall, submitLogin, test } from './journey'

/** One entry for each type of text. */
const histories = {
  en: [
    'Added on',
    'Rainy Day Rewards',
    'Deducted on',
    'Returned purchase',
    'Expired on',
    '+286 Pts',
  ],
  tc: ['存入', '雨天有賞', '扣除', '退貨', '到期', '+286 分'],
  sc: ['入账', '雨天有礼', '扣除', '退货', '过期', '+286 分'],
}

test('a link shows members what has moved their points, in three languages', async ({
  page,
  standIn,
}) => {
  await openWithMall(page)
  await standIn.control('link', { url: 'dizeveredid://vippoint' })
  await submitLogin(page)
  await expect(page.getByText('12480', { exact: true })).toBeVisible()
  await page.getByRole('button', { name: '2500 Pts' }).click()
  await expect(page.getByText('Valid till')).toHaveCount(7)

  for (const [language, words] of Object.entries(histories)) {
    await page.evaluate(code => localStorage.setItem('CURRENT_LANGUAGE', code), language)
    await page.reload()
    await expect(page.getByRole('tablist').last()).toBeVisible()
    await standIn.control('link', { url: 'dizeveredid://vippoint' })
    for (const word of words) await expect(page.getByText(word).first()).toBeVisible()
  }

  await page.getByRole('button', { name: '意见与投诉' }).click()
  await expect(page.frameLocator('iframe').getByText('80426173')).toBeVisible()
})

import { expect, openWithMall, test } from './journey'

test('a double tap takes one ticket of a queue, and the phone keeps it', async ({
  page,
  standIn,
}) => {
  const button = (name: string | RegExp) => page.getByRole('button', { name })
  await openWithMall(page)
  await standIn.control('link', { url: 'qelo://dining/5/5037' })
  await button('QUEUE AVAILABLE').click()
  await expect(page.getByText('A053')).toBeVisible()
  await button('Increase No. of Person(s)').click()
  await page.getByRole('checkbox', { name: 'Window Seat' }).click()
  await page.getByRole('checkbox', { name: /^I have read/ }).click()
  await button('Submit').dblclick()

  await expect(page.getByRole('tab', { name: 'My Record', selected: true })).toBeVisible()
  await expect(page.getByText('B028').last()).toBeVisible()
  const calls = (await standIn.calls()).filter(({ url }) => /get_ticket|vittlyAPI/.test(url))
  expect(calls).toHaveLength(2)
  expect(calls[0]!.url).toContain('p_id=1&title=1&ppl=3')
  expect(calls[1]!.body).toMatchObject({ queue: 'B028', remind: '5' })

  await page.reload()
  await expect(button(/^Emberline\s*B028/)).toBeVisible()
})

test('after a lost answer only the restaurant knows whether there is a ticket', async ({
  page,
  standIn,
}) => {
  await openWithMall(page)
  await standIn.control('link', { url: 'qelo://dining/5/5037' })
  await page.getByRole('button', { name: 'QUEUE AVAILABLE' }).click()
  await page.getByRole('checkbox', { name: /^I have read/ }).click()
  await page.route('**/get_ticket*', async route => {
    await route.fetch()
    await route.abort()
  })
  await page.getByRole('button', { name: 'Submit' }).click()
  await expect(page.getByText('The restaurant can tell you.')).toBeVisible()
  await page.getByRole('button', { name: 'OK' }).click()
  await expect(page.getByText('Connection to server failed')).toBeHidden()
  await expect(page.getByRole('button', { name: 'Submit' })).toBeEnabled()
})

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

test('without an answer only the restaurant knows whether there is a ticket', async ({
  page,
  standIn,
}) => {
  const button = (name: string) => page.getByRole('button', { name })
  async function submit() {
    await standIn.control('link', { url: 'qelo://dining/5/5037' })
    await button('QUEUE AVAILABLE').click()
    await page.getByRole('checkbox', { name: /^I have read/ }).click()
    await button('Submit').click()
  }
  async function expectUnknown() {
    await expect(page.getByText('The restaurant can tell you.')).toBeVisible()
    await button('OK').click()
    await expect(page.getByText('Connection to server failed')).toBeHidden()
  }
  await openWithMall(page)
  // The guest does not want to wait any longer, and restarts the app.
  await standIn.control('answers', { path: 'get_ticket', delayMs: 20_000 })
  const isSent = page.waitForRequest(/get_ticket/)
  await submit()
  await isSent
  await page.reload()
  await expect(page.getByRole('tablist').last()).toBeVisible()
  await submit()
  await expectUnknown()

  await page.route('**/get_ticket*', async route => {
    await route.fetch()
    await route.abort()
  })
  await button('Submit').click()
  await expectUnknown()
  await expect(button('Submit')).toBeEnabled()
})

import { expect, logIn, logOut, openLogin, openWithMall, test } from './journey'

test('without a connection nothing is sent, and the member reads so', async ({
  page,
  context,
  standIn,
}) => {
  const button = (name: string) => page.getByRole('button', { name, exact: true }).last()
  /** Other requests would be cut off as well, and would show an alert of their own. */
  const waitForRest = async () => {
    const { length } = await standIn.calls()
    await page.waitForTimeout(700)
    if ((await standIn.calls()).length > length) await waitForRest()
  }
  const failsWithoutConnection = async (order: () => Promise<void>) => {
    await waitForRest()
    await context.setOffline(true)
    await order()
    await expect(page.getByText('There is no connection, so nothing was sent.')).toBeVisible()
    await button('OK').click()
    await context.setOffline(false)
  }
  await openWithMall(page)
  await logIn(page)
  await page.getByRole('button', { name: 'Edit Personal Information' }).click()
  await expect(button('Save')).toBeVisible()
  await failsWithoutConnection(() => button('Save').click())

  await button('CHANGE PASSWORD').click()
  await page.getByPlaceholder('Current Password').fill('Vantor88')
  await page.getByPlaceholder('New Password').fill('Atrium24')
  await page.getByPlaceholder('Confirm Password').fill('Atrium24')
  await failsWithoutConnection(() => button('Save').click())

  await standIn.control('link', { url: 'dizeveredid://setting' })
  const messages = page.getByRole('switch', { name: 'Allow Notification' })
  await expect(messages).toBeVisible()
  await failsWithoutConnection(() => messages.click())
  await expect(messages).toBeChecked()

  await standIn.control('link', { url: 'dizeveredid://mywallet' })
  await expect(button('Add Card: UnionPay')).toBeVisible()
  await failsWithoutConnection(() => button('Add Card: UnionPay').click())
  await page.getByRole('button', { name: 'UnionPay ****' }).click()
  await failsWithoutConnection(async () => {
    await button('Remove this card').click()
    await button('Confirm').click()
  })
  await expect(page.getByText('Connection to server failed')).toBeHidden()
})

test('a member can log out without a connection, and stays logged out', async ({
  page,
  context,
}) => {
  await openWithMall(page)
  await logIn(page)
  await context.setOffline(true)
  await logOut(page)
  await context.setOffline(false)
  await page.reload()
  await openLogin(page)
})

test('no page asks without end while one service is out of reach and another refuses', async ({
  page,
  standIn,
}) => {
  await page.route('**/switches/zarvo.json', route => route.abort())
  await standIn.control('answers', { path: 'referral.json', status: 404, times: 0 })
  await openWithMall(page)
  await logIn(page)
  for (const name of ['Me', 'Rewards', 'Home']) {
    const sent: string[] = []
    page.on('request', request => sent.push(request.url()))
    await page.getByRole('tab', { name, exact: true }).click()
    await page.waitForTimeout(3000)
    expect(sent.length - new Set(sent).size).toBeLessThan(10)
  }
})

import type { Page } from '@playwright/test'
import { expect, logIn, openWithMall, test } from './journey'

test.beforeEach(({ page }) => openWithMall(page))

const lastPage = (page: Page) => page.frameLocator('iframe').last()
const closeButton = (page: Page) => page.getByRole('button', { name: 'Close', exact: true })

test('a page shows and hides the header, opens a new window and closes itself', async ({
  page,
  standIn,
}) => {
  await standIn.control('tap', { pushAction: `${standIn.url}/test-pages/` })
  const follow = (name: string) => lastPage(page).getByRole('link', { name }).click()
  await expect(closeButton(page)).toBeVisible()
  await follow('Hide the header')
  await expect(closeButton(page)).toBeHidden()
  await follow('Back to the test pages')
  await follow('Show the header')
  await expect(closeButton(page)).toBeVisible()

  await follow('Back to the test pages')
  await follow('Open a new window')
  await expect(lastPage(page).getByRole('heading', { name: 'Second Page' })).toBeVisible()
  await expect(page.locator('iframe')).toHaveCount(2)
  await closeButton(page).last().click()

  // The second tap must not close another page.
  await lastPage(page).getByRole('button', { name: 'Close this page' }).dblclick()
  await expect(page.locator('iframe')).toHaveCount(0)
  await expect(page.getByRole('tab', { name: 'Home', selected: true })).toBeVisible()
})

test('a page from a message has a way out, whatever was open before it', async ({
  page,
  standIn,
}) => {
  const openMessage = () => standIn.control('tap', { pushAction: `${standIn.url}/test-pages/` })
  await openMessage()
  await lastPage(page).getByRole('link', { name: 'Hide the header' }).click()
  await expect(closeButton(page)).toBeHidden()
  await standIn.control('tap', { pushAction: `${standIn.url}/pages/comment-form.html` })
  await closeButton(page).click()

  await logIn(page)
  await standIn.control('link', { url: 'dizeveredid://pointconversion' })
  await expect(lastPage(page).getByText('Welcome, Julian')).toBeVisible()
  await expect(closeButton(page)).toBeHidden()
  await openMessage()
  await closeButton(page).click()
  await expect(page.locator('iframe')).toHaveCount(0)
})

test('a campaign page that waits for its token can be left', async ({ page, standIn }) => {
  await logIn(page)
  await standIn.control('answers', { path: 'requesttoken.php', delayMs: 60_000 })
  await standIn.control('link', { url: 'dizeveredid://stamp' })
  await closeButton(page).click()
  await expect(page.getByRole('heading', { name: 'Julian Ho' })).toBeVisible()
})

test('a campaign page knows the member by a token of its own', async ({ page, standIn }) => {
  await logIn(page)
  await standIn.control('link', { url: 'dizeveredid://stamp' })
  await expect(lastPage(page).getByText('Julian')).toBeVisible()
  const calls = (await standIn.calls()).filter(({ url }) => url.startsWith('/campaign/'))
  expect(calls.map(({ method, url }) => `${method} ${url.split('?')[0]}`)).toEqual([
    'POST /campaign/stamp/requesttoken.php',
    'POST /campaign/stamp/card.php',
  ])
})

test('a mission page loads afresh when the shopper comes back to it', async ({ page, standIn }) => {
  const countLoads = async () =>
    (await standIn.calls()).filter(({ url }) => url.startsWith('/campaign/stamp/mission.php'))
      .length
  await standIn.control('link', { url: 'dizeveredid://appmission' })
  await expect.poll(countLoads).toBe(1)
  await standIn.control('link', { url: 'dizeveredid://uploadreceipt' })
  await expect(lastPage(page).getByRole('heading', { name: 'Missions' })).toBeHidden()
  await page.goBack()
  await expect(lastPage(page).getByRole('heading', { name: 'Missions' })).toBeVisible()
  await expect.poll(countLoads).toBe(2)
})

test('foreign pages that ask for the member token do not get it', async ({ page, standIn }) => {
  await logIn(page)
  const memberToken = (await standIn.calls())
    .map(({ headers }) => headers['x-api-token'])
    .find(token => token)
  const foreignUrl = standIn.url.replace('127.0.0.1', 'localhost')
  const ignorance = lastPage(page).getByText('This site knows nothing of you.')

  const ownPage = `${standIn.url}/campaign/member-days/new`
  await standIn.control('tap', { pushAction: `requestMemberToken:${ownPage}` })
  await expect.poll(async () => JSON.stringify(await standIn.calls())).toContain('member-days/new')

  await standIn.control('tap', { pushAction: `requestMemberToken:${foreignUrl}/foreign/prize` })
  await expect(ignorance).toBeVisible()
  for (const prize of ['Claim it', 'Claim a free meal']) {
    await standIn.control('tap', { pushAction: `${foreignUrl}/foreign/` })
    await lastPage(page).getByRole('button', { name: prize }).click()
    await expect(ignorance).toBeVisible()
  }

  const calls = await standIn.calls()
  const isToldTo = (path: string) =>
    calls
      .filter(({ url }) => url.startsWith(path))
      .map(call => JSON.stringify(call).includes(memberToken!))
  expect(isToldTo('/campaign/member-days/new')).toEqual([true])
  expect(isToldTo('/foreign/')).toEqual([false, false, false, false, false])
})

test('the hotel opens its orders for the member, a page that passes for it does not', async ({
  page,
  standIn,
}) => {
  await logIn(page)
  const orders = 'hotels/food-ordering/food-ordering.html'
  const liar = `${standIn.url.replace('127.0.0.1', 'localhost')}/foreign/liar`
  const order = {
    eventName: 'click_hotel_foodordering',
    adobeAnalyticsType: 'action',
    eventParams: {},
    redirectURL: `${standIn.url}/hotels/home/order`,
  }
  const messages = [
    { kind: 'load', url: `${standIn.url}/${orders}` },
    { kind: 'message', data: JSON.stringify(order) },
  ]
  const script = messages
    .map(message => JSON.stringify({ source: 'qelo-page', ...message }))
    .map(message => `parent.postMessage(${message}, '*')`)
  await page.route(liar, route =>
    route.fulfill({ contentType: 'text/html', body: `<script>${script.join(';')}</script>` }),
  )
  await standIn.control('tap', { pushAction: liar })
  await expect(lastPage(page).getByRole('heading', { name: 'Harlune Hotel' })).toBeVisible()
  const logins = async () => JSON.stringify(await standIn.calls()).includes('MallMemberLogin')
  expect(await logins()).toBe(false)

  await standIn.control('tap', { pushAction: `${standIn.url}/${orders}` })
  await lastPage(page).getByRole('button', { name: 'Harlune Hotel' }).click()
  await expect.poll(logins).toBe(true)
})

import type { Page } from '@playwright/test'
import { expect, test } from './journey'

const START = { timeout: 20_000 }
const expired = { status: 'F002', message: ['x'], content: null }

const password = (page: Page) => page.getByLabel('Password', { exact: true })
const greeting = (page: Page) => page.getByRole('heading', { name: 'Julian Ho' })
const memberTab = (page: Page) => page.getByRole('tab', { name: 'Me', exact: true })
const home = (page: Page) => page.getByRole('tab', { name: 'Home', selected: true })
const loginOffer = (page: Page) => page.getByRole('button', { name: 'LOGIN NOW' })

async function submit(page: Page, phone: string, text: string) {
  await page.getByLabel('Registered Mobile Number').fill(phone)
  await password(page).fill(text)
  await page.getByRole('button', { name: 'LOGIN', exact: true }).click()
}

async function logInAsMember(page: Page) {
  await memberTab(page).click(START)
  await loginOffer(page).click()
  await submit(page, '60000001', 'Vantor88')
  await expect(greeting(page)).toBeVisible()
}

async function logOut(page: Page) {
  await page.getByRole('button', { name: 'Logout' }).click()
  await page.getByRole('button', { name: 'OK' }).click()
  await expect(home(page)).toBeVisible()
}

test.beforeEach(async ({ page }) => {
  // The shopper has chosen a mall in an earlier run.
  await page.addInitScript(() => localStorage.setItem('CURRENT_MALL', '{"id":5}'))
  await page.goto('/')
})

test('a member logs in, stays logged in after a restart, and logs out', async ({
  page,
  standIn,
}) => {
  await memberTab(page).click(START)
  await loginOffer(page).click()
  await submit(page, '60000001', 'wrong')
  await expect(page.getByText('The mobile number or password is incorrect.')).toBeVisible()
  await password(page).fill('Vantor88')
  await password(page).press('Enter')
  await expect(greeting(page)).toBeVisible()

  await page.reload()
  await memberTab(page).click(START)
  await expect(greeting(page)).toBeVisible()

  await logOut(page)
  await memberTab(page).click()
  await expect(loginOffer(page)).toBeVisible()
  await page.reload()
  await memberTab(page).click(START)
  await expect(loginOffer(page)).toBeVisible()
  const logouts = (await standIn.calls()).filter(({ url }) => url.endsWith('vipLogoutAPI'))
  expect(logouts).toHaveLength(1)
})

test('a session that the service has ended leads to a new login', async ({ page, standIn }) => {
  await logInAsMember(page)
  await standIn.control('answers', { path: 'member/memberProfile', body: expired })
  await page.reload()
  await memberTab(page).click(START)
  await expect(page.getByText('Your login is expired, please login again.')).toBeVisible()
  await page.getByRole('button', { name: 'OK' }).click()
  await submit(page, '60000001', 'Vantor88')
  await expect(home(page)).toBeVisible()
})

test('a session refused right after the login is not kept', async ({ page, standIn }) => {
  await memberTab(page).click(START)
  await loginOffer(page).click()
  await standIn.control('answers', { path: 'checkmemberfirstlogin', body: expired })
  await submit(page, '60000001', 'Vantor88')
  await page.getByRole('button', { name: 'OK' }).click()
  await expect(password(page)).toBeVisible()
})

test('only the cinema learns from a link who the member is', async ({ page, standIn }) => {
  const requests: string[] = []
  page.on('request', request => requests.push(request.url()))
  await expect(memberTab(page)).toBeVisible(START)
  await standIn.control('link', { url: 'dizeveredid://vip/https://other.example/x' })
  await submit(page, '60000001', 'Vantor88')
  await expect(home(page)).toBeVisible()
  expect(requests.filter(url => url.includes('other.example'))).toEqual([])

  await memberTab(page).click()
  await logOut(page)
  await standIn.control('link', { url: `dizeveredid://vip/${standIn.url}/cinema/me` })
  await submit(page, '60000001', 'Vantor88')
  const isMemberPage = (url: string) => /\/cinema\/me\?.*vid=80426173&membertoken=\w/.test(url)
  await expect.poll(() => requests.filter(isMemberPage)).toHaveLength(1)
})

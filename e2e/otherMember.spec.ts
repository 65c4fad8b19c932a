import type { Page } from '@playwright/test'
import {
  expect,
  logIn,
  logOut,
  openLogin,
  openWithMall,
  type StandIn,
  submitLogin,
  test,
} from './journey'

type Phone = { page: Page; standIn: StandIn }

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
const openTab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true }).click()

async function openMyEvents(page: Page) {
  await openTab(page, 'Me')
  await button(page, 'My Events').click()
}

/** Julian logs in by a partner's link, for this run alone. */
async function logInForPartner({ page, standIn }: Phone) {
  const partner = await page.context().newPage()
  await partner.goto(`${standIn.url}/partners/app/?lang=en`)
  await partner.getByRole('link').click()
  await page.getByLabel('Registered Mobile Number').fill('60000001')
  await page.getByLabel('Password', { exact: true }).fill('Vantor88')
  const answer = page.waitForEvent('popup')
  await button(page, 'Confirm').click()
  await (await answer).close()
  await partner.close()
}

const ends: {
  end: string
  begin?: (phone: Phone) => Promise<void>
  finish: (phone: Phone) => Promise<void>
}[] = [
  {
    end: 'with a logout',
    async finish({ page }) {
      await page.goBack()
      await logOut(page)
      await openLogin(page)
    },
  },
  {
    end: 'when it has expired',
    async finish({ page, standIn }) {
      const body = { status: 'F002', message: [], content: null }
      await standIn.control('answers', { path: 'member/memberProfile', body })
      await page.reload()
      await button(page, 'OK').click()
    },
  },
  {
    end: 'with the app, as a partner’s does',
    begin: logInForPartner,
    async finish({ page }) {
      await page.reload()
      await openLogin(page)
    },
  },
  {
    end: 'as the phone has lost its token',
    async finish({ page }) {
      await page.evaluate(() => void indexedDB.deleteDatabase('secureStorage'))
      await page.reload()
      await openLogin(page)
    },
  },
]

for (const { end, begin = ({ page }: Phone) => logIn(page), finish } of ends) {
  test(`a login ends ${end}, and the next member sees nothing of it`, async ({ page, standIn }) => {
    await openWithMall(page)
    await begin({ page, standIn })
    await openMyEvents(page)
    const ticket = page.getByText(/Yoga/)
    await expect(ticket.first()).toBeVisible()
    await finish({ page, standIn })

    await standIn.control('answers', { path: 'eventenrollmenthistory', status: 0, times: 0 })
    await submitLogin(page, 'Vantor88', '60000007')
    await expect(page.getByLabel('Registered Mobile Number')).toBeHidden()
    await openMyEvents(page)
    await expect(page.getByRole('button', { name: 'Try Again' })).toBeVisible()
    await expect(ticket).toHaveCount(0)
  })
}

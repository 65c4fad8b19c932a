import type { Page } from '@playwright/test'
import { toPartnerDay } from '../backend/world/partnerTime'
import {
  expect,
  logIn,
  logOut,
  openLogin,
  openWithMall,
  skipSplashVideo,
  type StandIn,
  submitLogin,
  test,
} from './journey'
import { bookingAt, keepOnPhone, ticketAt } from './phoneRecords'

type Phone = { page: Page; standIn: StandIn }

const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true })
const openTab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true }).click()

/** Pages with a member's data: an element that shows that the page is open, and Julian's data on it. */
const memberPages = [
  { link: 'parking', role: 'tab', name: 'Member Parking', own: 'QE1068' },
  { link: 'mywallet', role: 'heading', name: 'My Wallet', own: /4821/ },
  { link: 'vippoint', role: 'button', name: 'Terms and Conditions', own: /^Deducted on/ },
  { link: 'myrewards', role: 'tab', name: 'My Rewards', own: /^Collect . Use on/ },
] as const

/** Other data of Julian: name, number, points, ticket and message. */
const julian = /Julian|80426173|12,480|Yoga|Your bouquet is ready/

async function openInbox(page: Page) {
  await openTab(page, 'Home')
  await page.getByRole('button', { name: /^Inbox/ }).click()
}

async function openMyEvents(page: Page) {
  await openTab(page, 'Me')
  await button(page, 'My Events').click()
}

/** Opens all pages with Julian's data, and leaves them open in three tabs. */
async function lookAround({ page, standIn }: Phone) {
  await openInbox(page)
  await expect(page.getByText('Your bouquet is ready')).toBeVisible()
  for (const { link, own } of memberPages) {
    await standIn.control('link', { url: `dizeveredid://${link}` })
    await expect(page.getByText(own).first()).toBeVisible()
  }
  await openMyEvents(page)
  await expect(page.getByText(/Yoga/).first()).toBeVisible()
}

/**
 * No service answers except the login. The request for the events is cut off, so that the list shows its
 * stored data.
 */
const silenceServices = (page: Page) =>
  page.route('**', (route, request) => {
    const isCall = ['fetch', 'xhr'].includes(request.resourceType())
    const isOfLogin = /member\/(login|memberProfile|checkmemberfirstlogin)$/.test(request.url())
    if (!isCall || isOfLogin) return route.fallback()
    return request.url().includes('eventenrollmenthistory') ? route.abort() : undefined
  })

async function expectNothingOfJulian(page: Page) {
  for (const own of [julian, ...memberPages.map(one => one.own)]) {
    await expect(page.getByText(own)).toHaveCount(0)
  }
}

/** Logs Julian in through a partner's link, which is only valid until the app is closed. */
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

/** Creates data that belong to the phone and not to a member. */
async function useAsGuest({ page, standIn }: Phone) {
  await skipSplashVideo(page)
  await page.goto('/')
  await expect(page.getByRole('checkbox').first()).toBeVisible()
  // Otherwise the app would use the browser's language, Chinese.
  await page.evaluate(() => localStorage.setItem('CURRENT_LANGUAGE', 'en'))
  const tomorrow = toPartnerDay(Date.now() + 24 * 3_600_000)
  const message = { id: '1', title: 'Late opening', body: 'Until ten.', sentDate: new Date() }
  await keepOnPhone(page, database => {
    database.upsert('DiningTicket', ticketAt('emberline', 7, 'B028'))
    database.upsert('DiningBookingReservation', bookingAt('emberline', 8, tomorrow, '19:30'))
    database.upsert('Notification', message)
  })
  await openWithMall(page, 'Zarvo')
  await standIn.control('link', { url: 'qelo://dining/5/5037' })
  await button(page, /^Bookmark/).click()
  await page.goBack()
}

async function expectThingsOfPhone({ page, standIn }: Phone) {
  await openInbox(page)
  await page.getByRole('tab', { name: /^General/ }).click()
  await expect(page.getByText('Late opening')).toBeVisible()
  await standIn.control('link', { url: 'qelo://foodpickup/5' })
  await page.getByRole('tab', { name: 'My Record' }).click()
  await expect(page.getByText('B028').first()).toBeVisible()
  await expect(page.getByText(/, 07:30PM/)).toBeVisible()
  await page.getByRole('tab', { name: 'My Bookmarks' }).click()
  await expect(page.getByRole('button', { name: /^Emberline/ }).last()).toBeVisible()
}

test.use({ locale: 'zh-HK' })

for (const { end, begin = ({ page }: Phone) => logIn(page), finish } of ends) {
  test(`a login ends ${end}, and the next member sees nothing of it`, async ({ page, standIn }) => {
    await useAsGuest({ page, standIn })
    await begin({ page, standIn })
    await lookAround({ page, standIn })
    await finish({ page, standIn })

    await silenceServices(page)
    await submitLogin(page, 'Vantor88', '60000007')
    await expect(page.getByLabel('Registered Mobile Number')).toBeHidden()
    await expectNothingOfJulian(page)

    await expectThingsOfPhone({ page, standIn })
    for (const { link, role, name } of memberPages) {
      await standIn.control('link', { url: `dizeveredid://${link}` })
      await expect(page.getByRole(role, { name, exact: true })).toBeVisible()
    }
    await openMyEvents(page)
    // The list shows its stored data, or a button to try again if there are none.
    await expect(button(page, 'Try Again').or(page.getByText(/Yoga/)).first()).toBeVisible()
    await expectNothingOfJulian(page)

    await page.unrouteAll()
    await page.reload()
    await button(page, 'Which mall are you going?').click()
    // The favourites are above the regions.
    await expect(page.getByRole('radio').first()).toHaveText('Zarvo')
  })
}

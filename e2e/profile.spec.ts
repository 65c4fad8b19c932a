import type { Page } from '@playwright/test'
import { expect, logIn, openLogin, openWithMall, type StandIn, submitLogin, test } from './journey'

const save = (page: Page) => page.getByRole('button', { name: 'Save' })
const home = (page: Page) => page.getByRole('tab', { name: 'Home', selected: true })
const email = (page: Page) => page.getByRole('textbox', { name: 'Email Address' })

async function choose(page: Page, field: string, choice: string) {
  await page.getByRole('combobox', { name: field }).click()
  await page.getByRole('button', { name: choice, exact: true }).click()
}

/** What the form has sent, without the region. */
async function sentNames({ calls }: StandIn) {
  const sent = (await calls()).filter(({ url }) => url.endsWith('member/editprofilename'))
  return sent.map(({ body }) => {
    const { country, city, district, subDistrict, ...names } = body as Record<string, unknown>
    return names
  })
}

test.beforeEach(({ page }) => openWithMall(page))

const names = (firstNameLang1: string, lastNameLang1: string, chinese: [string, string]) => ({
  firstNameLang1,
  firstNameLang2: chinese[0],
  lastNameLang1,
  lastNameLang2: chinese[1],
})

test.describe('a first login ends on the home page, by way of a form', () => {
  async function begin(page: Page, phone: string) {
    await openLogin(page)
    await submitLogin(page, undefined, phone)
    await expect(save(page)).toBeVisible()
  }

  async function finish(page: Page) {
    await save(page).click()
    await expect(page.getByText('Your profile has been updated')).toBeVisible()
    await page.getByRole('button', { name: 'Close' }).click()
    await expect(home(page)).toBeVisible()
  }

  test('that asks for nothing but the region', async ({ page, standIn }) => {
    await begin(page, '60000002')
    await finish(page)
    expect(await sentNames(standIn)).toEqual([names('Mabel', 'Chan', ['美寶', '陳'])])
  })

  test('that asks for an English name where there is none', async ({ page, standIn }) => {
    await begin(page, '60000011')
    await expect(page.getByText('Please input your English name')).toBeVisible()
    const english = page.getByRole('group', { name: 'English Name' })
    await english.getByLabel('Last Name').fill('Fung')
    await english.getByLabel('First Name').fill('Lok-Yi 2 ')
    await finish(page)
    expect(await sentNames(standIn)).toEqual([names('LokYi', 'Fung', ['樂兒', '馮'])])
  })

  test('that leaves a name of two words as it is', async ({ page, standIn }) => {
    await begin(page, '60000012')
    await finish(page)
    expect(await sentNames(standIn)).toEqual([names('Mary Ann', 'Cheung', ['安琪', '張'])])
  })
})

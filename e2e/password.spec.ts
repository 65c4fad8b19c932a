import type { Page } from '@playwright/test'
import { expect, logIn, logOut, openLogin, openWithMall, submitLogin, test } from './journey'

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
const greeting = (page: Page) => page.getByRole('heading', { name: 'Julian Ho' })

test.beforeEach(({ page }) => openWithMall(page))

test('a member changes the password, which goes nowhere but to the service', async ({ page }) => {
  const change = async (current: string, next: string) => {
    await button(page, 'CHANGE PASSWORD').click()
    await page.getByPlaceholder('Current Password').fill(current)
    await page.getByPlaceholder('New Password').fill(next)
    await page.getByPlaceholder('Confirm Password').fill(next)
    await button(page, 'Save').click()
  }
  await logIn(page)
  await page.getByRole('button', { name: 'Edit Personal Information' }).click()
  await change('Vantor77', 'Atrium24')
  await expect(page.getByText('Your current password is incorrect.')).toBeVisible()
  await button(page, 'Close').click()

  await change('Vantor88', 'Atrium24')
  await expect(page.getByText('Your password has been changed.')).toBeVisible()
  const kept = await page.evaluate(() =>
    JSON.stringify([location.href, history.state, localStorage, sessionStorage]),
  )
  expect(kept).not.toContain('Atrium24')
  await button(page, 'Close').click()
  await button(page, 'Cancel').click()

  await logOut(page)
  await openLogin(page)
  await submitLogin(page, 'Atrium24')
  await expect(greeting(page)).toBeVisible()
})

test('a new password comes by e-mail', async ({ page, standIn }) => {
  await openLogin(page)
  await button(page, 'Forgot Password?').click()
  const ask = async (email: string) => {
    // First, as only this page has it: the login behind it asks for the number as well.
    await page.getByRole('textbox', { name: 'Email Address' }).fill(email)
    await page.getByLabel('Registered Mobile Number').last().fill('60000001')
    await button(page, 'SUBMIT').click()
  }
  await ask('mabel.chan@example.com')
  await expect(page.getByText('We could not find a member')).toBeVisible()
  await button(page, 'OK').click()
  await ask('julian.ho@example.com')
  await expect(page.getByText('An email with your new password has been sent')).toBeVisible()
  await button(page, 'Close').click()
  await expect(button(page, 'SUBMIT')).toBeVisible()
  await page.goBack()

  const mails = (await (await fetch(`${standIn.url}/_control/mails`)).json()) as { text: string }[]
  const [password] = /\w+$/.exec(mails[0]!.text)!
  await submitLogin(page, password)
  await expect(greeting(page)).toBeVisible()
})

import type { Page } from '@playwright/test'
import { hasMemberSignature } from '../backend/core/checks'
import { expect, test } from './journey'

const START = { timeout: 20_000 }

async function logIn(page: Page) {
  await page.getByRole('tab', { name: 'Me', exact: true }).click(START)
  await page.getByRole('button', { name: 'LOGIN NOW' }).click()
  await page.getByLabel('Registered Mobile Number').fill('60000001')
  await page.getByLabel('Password', { exact: true }).fill('Vantor88')
  await page.getByRole('button', { name: 'LOGIN', exact: true }).click()
}

test.beforeEach(async ({ page }) => {
  // The shopper has chosen a mall in an earlier run.
  await page.addInitScript(() => localStorage.setItem('CURRENT_MALL', '{"id":5}'))
  await page.goto('/')
})

test("a member's calls are signed", async ({ page, standIn }) => {
  await logIn(page)
  await expect(page.getByRole('heading', { name: 'Julian Ho' })).toBeVisible()
  const signedCalls = (await standIn.calls()).filter(({ headers }) => headers['x-api-token'])
  expect(signedCalls.length).toBeGreaterThan(1)
  expect(signedCalls.filter(call => !hasMemberSignature(call))).toEqual([])
})

test('two calls that fail together are told in one alert', async ({ page, standIn }) => {
  const body = { status: 'M000', message: [], content: null }
  const paths = ['member/memberProfile', 'member/checkmemberfirstlogin']
  for (const path of paths) await standIn.control('answers', { path, body })
  await logIn(page)

  const alert = page.getByText('Connection to server failed.')
  await expect(alert).toBeVisible()
  await page.getByRole('button', { name: 'OK' }).click()
  await expect(alert).toBeHidden()
  const failures = (await standIn.calls()).filter(({ body }) => (body as { id?: number })?.id === 1)
  expect(failures).toHaveLength(paths.length)
})

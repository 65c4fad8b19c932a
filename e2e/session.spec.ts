import { hasMemberSignature } from '../backend/core/checks'
import { expect, logIn, openLogin, openWithMall, submitLogin, test } from './journey'

test.beforeEach(({ page }) => openWithMall(page))

test("a member's calls are signed", async ({ page, standIn }) => {
  await logIn(page)
  const signedCalls = (await standIn.calls()).filter(({ headers }) => headers['x-api-token'])
  expect(signedCalls.length).toBeGreaterThan(1)
  expect(signedCalls.filter(call => !hasMemberSignature(call))).toEqual([])
})

test('two calls that fail together are told in one alert', async ({ page, standIn }) => {
  const body = { status: 'M000', message: [], content: null }
  const paths = ['member/memberProfile', 'member/checkmemberfirstlogin']
  for (const path of paths) await standIn.control('answers', { path, body })
  await openLogin(page)
  await submitLogin(page)

  const alert = page.getByText('Connection to server failed.')
  await expect(alert).toBeVisible()
  await page.getByRole('button', { name: 'OK' }).click()
  await expect(alert).toBeHidden()
  const failures = (await standIn.calls()).filter(({ body }) => (body as { id?: number })?.id === 1)
  expect(failures).toHaveLength(paths.length)
})

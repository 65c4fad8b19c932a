import type { Page } from '@playwright/test'
import { expect, logOut, openLogin, openWithMall, submitLogin, test } from './journey'

test.beforeEach(({ page }) => openWithMall(page))

const openInbox = (page: Page) => page.getByRole('button', { name: 'Inbox' }).click()
const tab = (page: Page, name: string) => page.getByRole('tab', { name })
const row = (page: Page, title: string) =>
  page.getByRole('button', { name: new RegExp(`^(Unread )?${title}`) })

/** Swipes a message to the left, which shows its button. */
async function uncoverDelete(page: Page, title: string) {
  const box = (await row(page, title).boundingBox())!
  const [x, y] = [box.x + 200, box.y + box.height / 2]
  await page.mouse.move(x, y)
  await page.mouse.down()
  await page.mouse.move(x - 80, y, { steps: 8 })
  await page.mouse.up()
  return page.getByRole('button', { name: `Delete ${title}` })
}

test('messages to everybody stay read or deleted, and the badge agrees', async ({
  page,
  standIn,
}) => {
  for (const title of ['Winter lights', 'Late opening', 'New shops']) {
    await standIn.control('push', { title, body: 'Until ten tonight.' })
    await page.getByRole('button', { name: title }).click()
    await expect(row(page, title)).toBeVisible()
  }
  await expect(tab(page, 'General 3')).toBeVisible()

  await row(page, 'Winter lights').click()
  await expect(page.getByRole('heading', { name: 'Winter lights' })).toBeVisible()
  // A double tap must go back only once.
  await page.getByRole('button', { name: 'Back' }).dblclick()
  await expect(tab(page, 'General 2')).toBeVisible()
  // The second tap hits the next message, which must stay closed.
  await (await uncoverDelete(page, 'Late opening')).dblclick()
  await expect(row(page, 'Late opening')).toHaveCount(0)
  await expect(tab(page, 'General 1')).toBeVisible()

  await page.reload()
  const marked = page.getByRole('button', { name: 'Inbox, 1' })
  await expect(marked).toBeVisible()
  // Opening and closing the login form ends the current login.
  await openLogin(page)
  await page.getByRole('button', { name: 'Close' }).click()
  await expect(marked).toBeVisible()
  await openInbox(page)
  await expect(tab(page, 'General 1')).toBeVisible()
  await tab(page, 'General 1').click()
  await expect(row(page, 'Winter lights')).toBeVisible()
  await expect(row(page, 'Late opening')).toHaveCount(0)
})

test('a guest logs in to their messages, and the next member sees none of them', async ({
  page,
  standIn,
}) => {
  await openInbox(page)
  await page.getByRole('button', { name: 'LOGIN TO THE VANTOR' }).click()
  await standIn.control('answers', { path: 'vipInboxAPI', status: 0 })
  await submitLogin(page)
  // The connection was lost: there is an alert, and the list has a button to try again.
  await page.getByRole('button', { name: 'OK' }).click()
  await page.getByRole('button', { name: 'Try Again' }).click()
  await expect(row(page, 'Double points')).toBeVisible()

  await standIn.control('push', { title: 'A gift for you', body: 'Come and see.', vipPush: '1' })
  await page.getByRole('button', { name: 'A gift for you' }).click()
  await expect(row(page, 'A gift for you')).toBeVisible()
  await expect(tab(page, 'The Vantor 3')).toBeVisible()

  const body = { status: 'F900', message: ['Not now.'], content: null }
  await standIn.control('answers', { path: 'vipInboxChangeStatusAPI', body })
  const deleteButton = await uncoverDelete(page, 'Your points are in')
  await deleteButton.click()
  await expect(page.getByText('The network is unstable.')).toBeVisible()
  await deleteButton.click()
  await expect(row(page, 'Your points are in')).toHaveCount(0)

  await page.getByRole('tab', { name: 'Me', exact: true }).click()
  await logOut(page)
  await openInbox(page)
  await page.getByRole('button', { name: 'LOGIN TO THE VANTOR' }).click()
  await submitLogin(page, undefined, '60000007')
  await expect(page.getByText('Please pull to refresh')).toBeVisible()
  await expect(tab(page, 'The Vantor')).toHaveText('The Vantor')
})

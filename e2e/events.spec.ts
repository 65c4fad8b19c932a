import type { Page } from '@playwright/test'
import { expect, logIn, openWithMall, test } from './journey'

const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true })
const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true })
/** The card itself, not its bookmark. */
const event = (page: Page, name: string) =>
  page.getByRole('button', { name: new RegExp(`^(?!Bookmark).*(${name})`) })

/** Opens all events from the home page, which shows only the first ones. */
async function showAllEvents(page: Page) {
  await tab(page, 'Experience').click()
  await button(page, 'Mall Events').click()
}

async function openEvents(page: Page) {
  await openWithMall(page)
  await showAllEvents(page)
}

async function sort(page: Page, order: string) {
  await button(page, 'Sort & Filter').click()
  await page.getByRole('radio', { name: order }).click()
  await button(page, 'Confirm').click()
}

test.describe('at Solane Place', () => {
  test.use({
    geolocation: { latitude: 22.2802, longitude: 114.1849 },
    permissions: ['geolocation'],
  })

  test('the nearest events come first, and one mall alone has its latest', async ({
    page,
    standIn,
  }) => {
    await openEvents(page)
    await sort(page, 'Nearby')
    await expect(event(page, '202').first()).toContainText('Solane Place')

    await event(page, '202').first().hover()
    const pages = async () => {
      const calls = await standIn.calls()
      return calls.filter(({ url }) => url.includes('/event/all')).map(({ body }) => body)
    }
    // So far down, the page after it may be loading as well.
    const second = { start_num: '20', sortType: 'nb', loc_lat: '22.2802' }
    await expect(async () => {
      await page.mouse.wheel(0, 5000)
      expect(await pages()).toContainEqual(expect.objectContaining(second))
    }).toPass()

    await button(page, 'Nearby').click()
    await page.getByRole('tab', { name: 'Hong Kong Island' }).click()
    await page.getByRole('radio', { name: 'Mirello' }).click()
    await expect(event(page, '202').first()).toContainText('Mirello')
    expect((await pages()).at(-1)).toMatchObject({ mall_id: [8], sortType: 'ld' })
    await button(page, 'Sort & Filter').click()
    await expect(page.getByRole('radio')).toHaveCount(2)
    await expect(page.getByRole('radio', { name: 'Latest' })).toBeChecked()
  })
})

test('events are bookmarked in lists and on their pages, and found again', async ({ page }) => {
  await openEvents(page)
  await event(page, 'Lantern Making').first().click()
  await expect(page.getByRole('heading', { name: 'Lantern Making for Children' })).toBeVisible()
  await button(page, /^Bookmark/).click()
  await button(page, 'Back').click()
  await tab(page, 'Member Exclusive').click()
  await expect(event(page, 'Coffee Workshop')).toContainText('Coming Soon')
  await button(page, /^Bookmark/)
    .first()
    .click()

  await page.reload()
  await showAllEvents(page)
  await tab(page, 'My Bookmarks').click()
  await expect(event(page, '202')).toHaveText([/Coffee Workshop/, /Lantern Making/])
  // The second tap hits the next event, which must stay.
  await button(page, /^Bookmark/)
    .first()
    .dblclick()
  await expect(event(page, '202')).toHaveText([/Lantern Making/])
  await button(page, /^Bookmark/).click()
  await button(page, 'EXPLORE NOW').click()
  await expect(tab(page, 'Mall Events')).toHaveAttribute('aria-selected', 'true')
})

test('an event has one bookmark among the events and among the rewards', async ({
  page,
  standIn,
}) => {
  await openEvents(page)
  await tab(page, 'Member Exclusive').click()
  const bookmark = button(page, /^Bookmark/).first()
  await bookmark.click()
  await expect(bookmark).toHaveAttribute('aria-pressed', 'true')
  await standIn.control('link', { url: 'dizeveredid://rewardlist/1' })
  await tab(page, 'Bookmarks').click()
  await button(page, /^Bookmark/)
    .last()
    .click()
  await expect(page.getByText('Go check out the latest offers now!')).toBeVisible()
  await tab(page, 'Home').click()
  await expect(bookmark).toHaveAttribute('aria-pressed', 'false')
})

test('events that did not come can be asked for again, by members with their points in view', async ({
  page,
  standIn,
}) => {
  await openWithMall(page)
  await logIn(page)
  await tab(page, 'Home').click()
  await standIn.control('answers', { path: '/event/all', status: 0 })
  await showAllEvents(page)
  await button(page, 'OK').click()
  await button(page, 'Try Again').click()
  await expect(event(page, 'Weekend Book Fair').first()).toBeVisible()
  await tab(page, 'Member Exclusive').click()
  await expect(page.getByText('My Points Balance:')).toBeVisible()
})

test('a shared event opens with its pictures, and leads back to the tabs', async ({
  page,
  standIn,
}) => {
  await openWithMall(page)
  await standIn.control('link', { url: 'dizeveredid://event/5/5302' })
  await expect(page.getByRole('heading', { name: 'Weekend Book Fair' })).toBeVisible()
  await expect(page.getByText('Solane Place').last()).toBeVisible()
  await button(page, 'Weekend Book Fair 1 / 2').click()
  await button(page, 'Close').click()
  await button(page, 'Back').click()
  await expect(tab(page, 'Home')).toBeVisible()
})

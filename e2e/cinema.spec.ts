import type { Page } from '@playwright/test'
import { chooseMall, expect, openWithMall, test } from './journey'

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name })

test('a showing in Nimbra leads to its ticket page', async ({ page, context }) => {
  await openWithMall(page)
  await chooseMall(page, 'New Territories', 'Nimbra')
  await page.getByRole('tab', { name: 'Experience' }).click()
  await button(page, 'Movies On Show').click()
  await button(page, /^The Night Ferry/).click()
  await expect(page.getByText('@ Nimbra, Tseung Kwan O')).toBeVisible()

  await button(page, /House/).last().click()
  await expect(page.getByText('Confirm to leave application?')).toBeVisible()
  const [tickets] = await Promise.all([context.waitForEvent('page'), button(page, 'OK').click()])
  await expect(tickets.getByRole('heading', { name: 'The Night Ferry' })).toBeVisible()
})

test('the nearest cinema comes first once the phone knows where it is, and Vesk has its own site', async ({
  page,
  context,
}) => {
  await openWithMall(page)
  await page.getByRole('tab', { name: 'Experience' }).click()
  await button(page, 'View All Cinemas').click()
  const cinemas = button(page, /Astel Gate|Nimbra|Orba|Vesk/)
  await expect(cinemas.first()).toContainText('Astel Gate')

  // The position is refused, so the list stays sorted by name.
  await context.grantPermissions([])
  await page.getByRole('tab', { name: 'Sort By Distance' }).click()
  await button(page, 'OK').click()
  await expect(page.getByRole('tab', { name: 'Sort By Alphabet', selected: true })).toBeVisible()

  await context.grantPermissions(['geolocation'])
  await context.setGeolocation({ latitude: 22.312, longitude: 114.225 })
  await page.getByRole('tab', { name: 'Sort By Distance' }).click()
  await expect(cinemas.first()).toContainText('Vesk')
  await cinemas.first().click()
  await expect(
    page.frameLocator('iframe').getByRole('heading', { name: 'Vesk Cinema' }),
  ).toBeVisible()
})

test('the page of a mall calls it, and shows who waits at its taxi station', async ({
  page,
  context,
}) => {
  await openWithMall(page)
  await chooseMall(page, 'Hong Kong Island', 'Solane Place')
  await button(page, /10:00 am/).click()
  await button(page, 'Call').click()
  await expect(button(page, '+852 3555 0105')).toBeVisible()
  // The keyboard can't reach the page below the phone numbers.
  await page.keyboard.press('Tab')
  await expect(button(page, '+852 3555 0105')).toBeFocused()
  await page.goBack()

  await button(page, 'Transportation').click()
  await page.getByRole('tab', { name: 'Taxi Station' }).click()
  await expect(page.getByRole('img', { name: 'Taxi Station' })).toBeVisible()
  const [store] = await Promise.all([
    context.waitForEvent('page'),
    page.getByRole('link', { name: 'Redroof' }).click(),
  ])
  await expect(store.getByRole('heading', { name: 'App store' })).toBeVisible()
})

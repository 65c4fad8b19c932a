import { expect, openWithMall, test } from './journey'

test.use({
  geolocation: { latitude: 22.2802, longitude: 114.1849 },
  permissions: ['geolocation'],
})

test('the car parks of the nearest malls stand on the map and in the list', async ({
  page,
  standIn,
}) => {
  const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true })
  // The feed of Mirello is down.
  await standIn.control('answers', { path: 'parking-vacancy?carpark=81', status: 500, times: 0 })
  await openWithMall(page)
  await button('Parking').click()
  await page.getByRole('tab', { name: 'Parking Lot' }).click()

  const names = ['Solane Place Atrium', 'Solane Place Terrace', 'Mirello', 'Zarvo']
  await expect(page.getByRole('button', { name: /^Direction: / })).toHaveCount(names.length)
  for (const name of names) await expect(button(`Direction: ${name}`)).toBeVisible()
  await expect(button('Mirello')).toHaveText('-')
  await expect(button('Solane Place Atrium')).toHaveText(/^\d+$/)

  // The callout of the nearest car park is open, until another pin is tapped.
  await expect(button('Solane Place Atrium')).toHaveAttribute('aria-expanded', 'true')
  await button('Solane Place Terrace').click()
  await expect(button('Solane Place Terrace')).toHaveAttribute('aria-expanded', 'true')
  await expect(button('Solane Place Atrium')).toHaveAttribute('aria-expanded', 'false')

  const tiles = await page
    .locator('img[src*="map-tiles"]')
    .evaluateAll(pictures => pictures.map(picture => (picture as HTMLImageElement).naturalWidth))
  expect(tiles.length).toBeGreaterThan(3)
  expect(tiles).not.toContain(0)

  await button('EV CHARGER: Solane Place Atrium').click()
  const charging = page.frameLocator('iframe')
  await charging.getByRole('link', { name: 'Start' }).click()
  await expect(charging.getByText('Your charging number is')).toBeVisible()
  await expect
    .poll(async () => (await standIn.calls()).map(({ url }) => url))
    .toContainEqual(expect.stringContaining('/evChargingReg'))
  await button('Back').click()
  await expect(button('Direction: Zarvo')).toBeVisible()

  // A link to the charging page leads back to the same car parks, and from there to the home page.
  await standIn.control('link', { url: 'dizeveredid://evcharger/5' })
  await expect(page.locator('iframe')).toBeVisible()
  await button('Back').click()
  await expect(page.getByRole('tab', { name: 'Parking Lot' })).toBeVisible()
  await button('Back').click()
  await expect(page.getByRole('tab', { name: 'Home', exact: true })).toBeVisible()
})

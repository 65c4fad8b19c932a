import { expect, test } from './journey'

test('the app opens and shows the malls', async ({ page }) => {
  await page.goto('/')
  await expect(page.getByText('Solane Place')).toBeVisible()
})

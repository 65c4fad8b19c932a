import type { Locator, Page } from '@playwright/test'
import { expect, openWithMall, test } from './journey'

// On a desktop, rows can only be moved with the mouse.
test.use({ hasTouch: false })

async function drag(page: Page, piece: Locator, way: number) {
  await piece.scrollIntoViewIfNeeded()
  const { x, y, width, height } = (await piece.boundingBox())!
  const from = { x: x + width / 2, y: y + height / 2 }
  await page.mouse.move(from.x, from.y)
  await page.mouse.down()
  await page.mouse.move(from.x + way, from.y, { steps: 10 })
  await page.mouse.up()
}

test('a mouse drags cards and banners, and opens only what it presses', async ({ page }) => {
  await openWithMall(page)
  const reward = page.getByRole('button', { name: /^Afternoon Tea for Two/ }).first()
  const getLeft = async () => (await reward.boundingBox())!.x
  await expect(reward).toBeVisible()
  const left = await getLeft()
  await drag(page, reward, -130)
  await expect.poll(getLeft).toBeLessThan(left - 100)

  const banners = page.getByTestId('carousel-strip').first()
  const getBanner = () => banners.evaluate(row => row.scrollLeft / row.clientWidth)
  // On their own, banners only move forwards.
  await expect(async () => {
    const banner = await getBanner()
    await drag(page, banners, 180)
    expect(await getBanner()).toBe(Math.round(banner) - 1)
  }).toPass()
  // Banners stop while the mouse holds one, and are released even if the button is let go elsewhere.
  await page.mouse.down()
  await page.waitForTimeout(500)
  const held = await getBanner()
  await page.waitForTimeout(3500)
  expect(await getBanner()).toBe(held)
  await page.evaluate(() => {
    const keep = (event: Event) => event.stopImmediatePropagation()
    document.addEventListener('pointerup', keep, { capture: true, once: true })
  })
  await page.mouse.up()
  await page.mouse.move(20, 300, { steps: 5 })
  expect(Math.abs((await getBanner()) - held)).toBeLessThan(0.1)

  await page
    .getByRole('button', { name: /^Seasonal Bouquet/ })
    .first()
    .click()
  await expect(page.getByRole('button', { name: 'Redeem' })).toBeVisible()
})

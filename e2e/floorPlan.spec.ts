import type { Page } from '@playwright/test'
import { chooseMall, expect, openWithMall, test } from './journey'

async function openFloorPlan(page: Page, region: string, mall: string) {
  await openWithMall(page)
  await chooseMall(page, region, mall)
  await page.getByRole('button', { name: /10:00 am/ }).click()
  await page.getByRole('button', { name: 'Floor Plan' }).click()
}

test('a shopper finds a floor, and looks closer with two fingers or the wheel', async ({
  page,
}) => {
  await openFloorPlan(page, 'Hong Kong Island', 'Solane Place')
  await page.getByRole('tab', { name: 'Terrace' }).click()
  await expect(page.getByRole('tab', { name: 'L3', selected: true })).toBeVisible()
  const plan = page.getByRole('img', { name: 'Floor Plan' })
  const getPlace = async () => {
    const { x = 0, width = 0 } = (await plan.boundingBox()) ?? {}
    return { x: Math.round(x), width: Math.round(width) }
  }
  await expect.poll(getPlace).toEqual({ x: 0, width: 390 })

  const screen = await page.context().newCDPSession(page)
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...places: number[]) => {
    const touchPoints = places.map((x, id) => ({ id, x, y: 400 }))
    return screen.send('Input.dispatchTouchEvent', { type, touchPoints })
  }
  await touch('touchStart', 145, 245)
  // Zooming starts with the first movement, when the fingers are 100 apart.
  await touch('touchMove', 146, 246)
  await touch('touchMove', 96, 296)
  await touch('touchEnd')
  await expect.poll(getPlace).toEqual({ x: -195, width: 780 })

  await page.mouse.move(195, 400)
  await page.mouse.wheel(0, 2000)
  await expect.poll(getPlace).toEqual({ x: 0, width: 390 })
})

test('a mall whose floors are shown elsewhere asks before it leaves the app', async ({ page }) => {
  await openFloorPlan(page, 'Kowloon', 'Pavane Walk')
  await expect(page.getByText('Confirm to leave application?')).toBeVisible()
  const [map] = await Promise.all([
    page.waitForEvent('popup'),
    page.getByRole('button', { name: 'OK' }).click(),
  ])
  await expect(map.getByRole('heading', { name: 'Pavane Walk' })).toBeVisible()
})

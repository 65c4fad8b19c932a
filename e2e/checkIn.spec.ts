import { checkInCodeOf } from '../backend/world/enrolments'
import { malls } from '../backend/world/malls'
import { expect, openWithMall, submitLogin, test } from './journey'
import { phoneBeforeCode } from './phoneCamera'

const solanePlace = malls.find(({ key }) => key === 'solane-place')!

test.use(phoneBeforeCode(checkInCodeOf(solanePlace)))

test("a member scans the mall's code, and the staff close the page", async ({ page }) => {
  const button = (name: string) => page.getByRole('button', { name, exact: true })
  await openWithMall(page)
  await page.getByRole('tab', { name: 'Experience' }).click()
  await button('Mall Events').click()
  await page.getByRole('tab', { name: 'My Events' }).click()
  await button('LOGIN NOW').click()
  await submitLogin(page)
  await page.getByRole('button', { name: /Yoga/ }).click()
  await button('Please scan the QR code at the event venue').click()
  await expect(page.getByRole('heading', { name: 'THANK YOU' })).toBeVisible()

  await page.goBack()
  await button('COMPLETE?').click()
  await button('Cancel').click()
  await button('COMPLETE?').click()
  await button('OK').click()
  await expect(page.getByText('ATTENDED')).toHaveCount(2)
  await expect(page.getByRole('button', { name: /Yoga/ })).toBeHidden()
})

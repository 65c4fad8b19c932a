import { checkInCodeOf } from '../backend/world/enrolments'
import { malls } from '../backend/world/malls'
import { expect, openWithMall, submitLogin, test } from './journey'
import { phoneBeforeCode } from './phoneCamera'

const solanePlace = malls.find(({ key }) => key === 'solane-place')!

test.use(phoneBeforeCode(checkInCodeOf(solanePlace)))

test("a member scans the mall's code, and the staff close the page", async ({ page, standIn }) => {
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

  // The browser's back button leaves these thanks open, but still closes pages in other tabs.
  await page.goBack()
  await standIn.control('link', { url: 'dizeveredid://rewards/5/GG1001' })
  await expect(page.getByText('Redeem Option')).toBeVisible()
  await page.goBack()
  await page.getByRole('tab', { name: 'Home' }).click()
  await button('COMPLETE?').click()
  await button('Cancel').click()
  await button('COMPLETE?').click()
  await button('OK').click()
  await expect(page.getByText('ATTENDED')).toHaveCount(2)
  await expect(page.getByRole('button', { name: /Yoga/ })).toBeHidden()
})

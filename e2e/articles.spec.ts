import { expect, logIn, openWithMall, test } from './journey'

test('a member reads an article, says what to read about, and comes back', async ({
  page,
  standIn,
}) => {
  await openWithMall(page)
  await logIn(page)
  await standIn.control('answers', { path: '/articles/web', status: 0 })
  await standIn.control('link', { url: 'dizeveredid://article/listing/0' })
  await page.getByRole('button', { name: 'Try Again' }).click()
  const article = page.frameLocator('iframe')
  await article.getByRole('link', { name: 'Two days, one small bag' }).click()
  await article.getByRole('button', { name: 'More like this' }).click()
  await expect(page.getByRole('checkbox', { name: 'Travel' })).toBeChecked()
  await page.getByRole('button', { name: 'Submit' }).click()
  await expect(page.getByRole('checkbox')).toHaveCount(0)

  // Articles about the chosen topic come first.
  await article.getByRole('link', { name: 'Back' }).click()
  await expect(article.getByRole('listitem').first()).toContainText('Travel')
  await article.getByRole('button', { name: 'Close' }).click()
  await expect(page.getByRole('heading', { name: 'Julian Ho' })).toBeVisible()
  const reports = async () => JSON.stringify(await standIn.calls())
  await expect.poll(reports).toContain('"name":"contentlist_session"')
})

import { expect, openWithMall, test } from './journey'

test('a link leads to a restaurant, which is bookmarked and found on the floor plan', async ({
  page,
  standIn,
}) => {
  const button = (name: string) => page.getByRole('button', { name, exact: true })
  const openRestaurant = () => standIn.control('link', { url: 'qelo://dining/5/5037' })
  await openWithMall(page)
  await openRestaurant()
  await expect(page.getByRole('heading', { name: 'Emberline' }).last()).toBeVisible()
  await expect(button('QUEUE AVAILABLE')).toBeVisible()
  await button('Bookmark').click()
  await button('Show in Location Map').click()
  await expect(page.getByRole('tab', { name: 'L3', selected: true })).toBeVisible()
  await button('Back').click()

  // A shop takes the restaurant's place, which keeps its bookmark.
  await standIn.control('link', { url: 'qelo://shopping/5/5002' })
  await expect(page.getByRole('heading', { name: 'Petra Loom' }).last()).toBeVisible()
  await expect(button('QUEUE AVAILABLE')).toHaveCount(0)
  await expect(button('Bookmark')).toHaveAttribute('aria-pressed', 'false')
  await openRestaurant()
  await expect(button('Bookmark')).toHaveAttribute('aria-pressed', 'true')
})

/*
 * Checks that an article link opens the right address whether the remote switches answer or stay
 * silent, and that the loading cover is gone by then. Each case replaces the fetch, runs the link
 * on fake time and compares the page handed to the spied navigation.
 */
import { NavigationService } from '@/core/navigation'
import { urls } from '@/core/requests/urls'
import { startTestStore } from '@/core/testStore'
import { settings } from '@/features/settings/feature'
import { zarvoJsonService } from '@/features/settings/switches/zarvoJsonService'
import { home } from '../feature'
import { handleAdvertorialDeepLink } from './articleLinks'

const fetchSwitches = jest.spyOn(zarvoJsonService, 'fetchZarvoJson')
const open = jest.spyOn(NavigationService, 'open').mockImplementation()

test.each([
  {
    switches: 'have it',
    answer: () => Promise.resolve({ rollback_advertorial: true }),
    address: `${urls.advertorialUrl}detail_page.html?lang=en&cateId=3&id=12`,
  },
  {
    switches: 'are silent',
    // Never settles, so the link can go on only by giving up its wait.
    answer: () => new Promise<never>(() => {}),
    address: `${urls.advertorialQVUrl}web/12?lang=en&cateId=3&id=12`,
  },
])('a link opens an article, uncovered, where the remote switches $switches', async play => {
  jest.useFakeTimers()
  fetchSwitches.mockImplementation(play.answer)
  startTestStore([settings, home])
  let isCovered = false
  // Plays the cover of the link context: on while the work runs, off once it has ended.
  async function load<Result>(work: () => Promise<Result>) {
    isCovered = true
    const result = await work()
    isCovered = false
    return result
  }
  const found = handleAdvertorialDeepLink('/12/3', { load })
  await jest.advanceTimersByTimeAsync(4000)
  const openArticle = await found
  openArticle()
  expect(isCovered).toBe(false)
  const page = expect.objectContaining({ isDeeplink: play.address }) as object
  expect(open).toHaveBeenLastCalledWith('AdvertorialWebView', page)
})

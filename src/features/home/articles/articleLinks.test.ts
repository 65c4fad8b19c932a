import { NavigationService } from '@/core/navigation'
import { urls } from '@/core/requests/urls'
import { startTestStore } from '@/core/testStore'
import { settings } from '@/features/settings/feature'
import { zarvoJsonService } from '@/features/settings/switches/zarvoJsonService'
import { home } from '../feature'
import { handleAdvertorialDeepLink } from './articleLinks'

test('a link that starts the app opens the article where the remote switches have it', async () => {
  jest.spyOn(zarvoJsonService, 'fetchZarvoJson').mockResolvedValue({ rollback_advertorial: true })
  const open = jest.spyOn(NavigationService, 'open').mockImplementation()
  startTestStore([settings, home])
  const context = { load: <Result>(work: () => Promise<Result>) => work(), awaitProfile: jest.fn() }
  const openArticle = await handleAdvertorialDeepLink('/12/3', context)
  openArticle()
  const isDeeplink = `${urls.advertorialUrl}detail_page.html?lang=en&cateId=3&id=12`
  expect(open).toHaveBeenCalledWith('AdvertorialWebView', expect.objectContaining({ isDeeplink }))
})

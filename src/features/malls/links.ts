import { type LinkHandler, orHome } from '@/core/links/linkHandler'
import { idsOf, segmentsOf } from '@/core/links/linkPath'
import { NavigationService } from '@/core/navigation'
import { store } from '@/core/state'
import { checkIfShouldShowSmartToilet } from '@/features/home/zarvoJsonHelpers'
import { handleUpdateMallIdFromDeeplink } from './picker/linkedMall'
import { mallDBHelper } from './records/mallDBHelper'

/** Shows how busy a mall's washrooms (0) or its customer care centre (2) are, where this is known. */
function openFacility(path: string, tabIndex: 0 | 2) {
  if (segmentsOf(path).length === 0) return
  handleUpdateMallIdFromDeeplink(path)
  const [mallId] = idsOf(path)
  const { zarvoJson } = store.getState().zarvoPointsConversion
  const gId = checkIfShouldShowSmartToilet(zarvoJson?.smart_toilet_available, mallId)
  if (gId === 0) return
  const mall = mallDBHelper.getMallObjById(mallId)
  NavigationService.open('EasyQueue', { mall, gId, tabIndex, fromDeeplink: true })
}

function openFilms(path: string) {
  handleUpdateMallIdFromDeeplink(path)
  const [mallId] = idsOf(path)
  const mall = mallDBHelper.fetchMallsWithMovies().find(({ id }) => id === mallId)
  if (mall) NavigationService.open('MoviesList', { mallData: mall, movieUrl: mall.movie_url })
}

export const mallLinks: Record<string, LinkHandler> = {
  facilwashroom: orHome(path => openFacility(path, 0)),
  facilccc: orHome(path => openFacility(path, 2)),
  facilinfo: () => NavigationService.open('EasyQueueInfo'),
  movielisting: orHome(openFilms),
}

import { NavigationService } from '@/core/navigation'
import { store } from '@/core/state'
import { checkIfShouldShowSmartToilet } from '@/features/home/zarvoJsonHelpers'
import { mallDBHelper } from '@/features/malls/records/mallDBHelper'
import { idsOf, segmentsOf } from './linkPath'
import { handleUpdateMallIdFromDeeplink } from './mallSwitch'

/** Shows how busy a mall's washrooms (0) or its customer care centre (2) are, where this is known. */
export function handleFacilityStatus(path: string, tabIndex: 0 | 2) {
  if (segmentsOf(path).length === 0) return
  handleUpdateMallIdFromDeeplink(path)
  const [mallId] = idsOf(path)
  const { zarvoJson } = store.getState().zarvoPointsConversion
  const gId = checkIfShouldShowSmartToilet(zarvoJson?.smart_toilet_available, mallId)
  if (gId === 0) return
  const mall = mallDBHelper.getMallObjById(mallId)
  NavigationService.navigate('EasyQueue', { mall, gId, tabIndex, fromDeeplink: true })
}

export function handleMovieListing(path: string) {
  handleUpdateMallIdFromDeeplink(path)
  const [mallId] = idsOf(path)
  const mall = mallDBHelper.fetchMallsWithMovies().find(({ id }) => id === mallId)
  if (mall) NavigationService.navigate('MoviesList', { mallData: mall, movieUrl: mall.movie_url })
}

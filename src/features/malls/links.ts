import { type LinkHandler, orHome } from '@/core/links/linkHandler'
import { idsOf, segmentsOf } from '@/core/links/linkPath'
import { NavigationService } from '@/core/navigation'
import { awaitSwitches } from '@/features/settings/switches/awaitSwitches'
import { checkIfShouldShowSmartToilet } from '@/features/settings/switches/zarvoJsonHelpers'
import { type FacilityTab, facilityTabs } from './facilities/facilityKinds'
import { handleUpdateMallIdFromDeeplink } from './picker/linkedMall'
import { mallDBHelper } from './records/mallDBHelper'

/** Opens the state of a mall's washrooms or customer care centre, if the mall provides it. */
const openFacility = (tabIndex: FacilityTab): LinkHandler =>
  orHome(async (path, context) => {
    if (segmentsOf(path).length === 0) return null
    handleUpdateMallIdFromDeeplink(path)
    const [mallId] = idsOf(path)
    const switches = await awaitSwitches(context)
    const gId = checkIfShouldShowSmartToilet(switches?.smart_toilet_available, mallId)
    if (gId === 0) return null
    const mall = mallDBHelper.getMallObjById(mallId)
    return () => NavigationService.open('EasyQueue', { mall, gId, tabIndex, fromDeeplink: true })
  })

function openFilms(path: string) {
  handleUpdateMallIdFromDeeplink(path)
  const [mallId] = idsOf(path)
  const mall = mallDBHelper.fetchMallsWithMovies().find(({ id }) => id === mallId)
  if (mall) NavigationService.open('MoviesList', { mallData: mall, movieUrl: mall.movie_url })
}

export const mallLinks: Record<string, LinkHandler> = {
  facilwashroom: openFacility(facilityTabs.TOILET_BUTTON),
  facilccc: openFacility(facilityTabs.INFORMATION_CENTER_BUTTON),
  facilinfo: () => NavigationService.open('EasyQueueInfo'),
  movielisting: orHome(openFilms),
}

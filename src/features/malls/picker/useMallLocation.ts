import { useNavigation } from '@react-navigation/native'
import { onTabLeft } from '@/core/onTabLeft'
import { store, useAppSelector } from '@/core/state'
import { ALL_MALL } from '@/core/values/mallIds'
import { whenInFront } from '@/core/whenInFront'
import { useLocation } from '@/ui/location/useLocation'
import { updateMallHeaderIdx } from '@/ui/mallPicker/mallPickerActions'

/**
 * The position for lists of nearby malls. Without one, the first mall of the menu is selected. As the shopper
 * has not chosen that, all malls are selected again after leaving the page or its tab.
 */
export function useMallLocation() {
  const navigation = useNavigation()
  const detail = useAppSelector(state => state.details)
  const { getNextMallIndex, ...location } = useLocation({
    detail,
    onLocationFailed: () => void whenInFront(navigation).then(takeFirstMall),
  })

  function takeFirstMall() {
    const mallId = getNextMallIndex()
    // The shopper may have selected a mall meanwhile, or the malls are not loaded yet.
    if (store.getState().details.selectedMall !== ALL_MALL || mallId === undefined) return
    store.dispatch(updateMallHeaderIdx(mallId))

    const ends = [navigation.addListener('beforeRemove', leave), onTabLeft(navigation, leave)]
    function leave() {
      ends.forEach(end => end?.())
      const { selectedMall, previousMall } = store.getState().details
      const isChosen = selectedMall !== mallId || previousMall !== ALL_MALL
      if (!isChosen) store.dispatch(updateMallHeaderIdx(ALL_MALL))
    }
  }

  const isAllMalls = detail.selectedMall === ALL_MALL
  return { ...location, selectedMall: detail.selectedMall, isAllMalls }
}

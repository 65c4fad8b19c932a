import { useNavigation } from '@react-navigation/native'
import { onTabLeft } from '@/core/onTabLeft'
import { store, useAppSelector } from '@/core/state'
import { ALL_MALL } from '@/core/values/mallIds'
import { whenInFront } from '@/core/whenInFront'
import { useLocation } from '@/ui/location/useLocation'
import { updateMallHeaderIdx } from '@/ui/mallPicker/mallPickerActions'

/**
 * The position for lists that show the malls around while all malls are chosen. Without one none is the
 * nearest, and the app goes on with the first mall of the menu. Nobody has chosen that, so whoever leaves
 * the page, or its tab, has all malls again.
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
    // Somebody may have chosen a mall since, or the malls are still on their way.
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

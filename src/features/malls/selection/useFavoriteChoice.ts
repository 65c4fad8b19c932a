import { CommonActions } from '@react-navigation/native'
import { useCallback, useState } from 'react'
import type { Mall } from '@/core/database/records'
import { resetTabs } from '@/core/homePage'
import { i18n } from '@/core/language/i18n'
import { NavigationService, type RouteName, type ScreenProps } from '@/core/navigation'
import { useAppDispatch } from '@/core/state'
import { mallDBHelper } from '@/features/malls/records/mallDBHelper'
import { useDialogs } from '@/ui/dialogs/dialogs'
import { moveFavorite, toggleFavorite } from './favoriteOrder'
import { actionCreators } from './mallSelectionActions'

type MallSelectionParams = {
  /** This is not the first choice, so the tabs are open below. */
  reSelection?: boolean
  routeToNextScreen?: RouteName
  /** Called after the first choice, when the tabs are there. */
  rootStackDidNavigateCallback?: () => void
  fetchParticipatedMalls?: boolean
}

declare module '@/core/navigation' {
  interface RouteParams {
    MallSelectionScreen: MallSelectionParams | undefined
    Welcome: MallSelectionParams | undefined
  }
}

const readFavorites = () =>
  mallDBHelper.fetchSortedFavoriteMalls().flatMap(({ mall }) => mall ?? [])

/** The favourites during the choice. Nothing is stored before `confirm`. */
export function useFavoriteChoice({
  navigation,
  route,
}: ScreenProps<'MallSelectionScreen' | 'Welcome'>) {
  const {
    reSelection = false,
    routeToNextScreen = 'Home',
    rootStackDidNavigateCallback,
  } = route.params ?? {}
  const dispatch = useAppDispatch()
  const dialogs = useDialogs()
  const [favorites, setFavorites] = useState(readFavorites)

  const toggle = useCallback(
    (mall: Mall) => setFavorites(current => toggleFavorite(current, mall)),
    [],
  )

  const leave = () => {
    if (!reSelection) {
      resetTabs(navigation)
      rootStackDidNavigateCallback?.()
    }
    NavigationService.getNavigator()?.dispatch(CommonActions.navigate(routeToNextScreen))
  }

  return {
    favorites,
    toggle,
    move: (from: number, to: number) => setFavorites(current => moveFavorite(current, from, to)),
    confirm: () => {
      if (favorites.length === 0) return
      const stored = mallDBHelper.createFavoriteMalls(favorites)
      if (stored) {
        dispatch(actionCreators.selectedMall(JSON.stringify(stored[0])))
        leave()
      } else void dialogs.alert('', { title: i18n.t('txt_error') })
    },
    cancel: () => {
      if (favorites.length > 0) leave()
    },
  }
}

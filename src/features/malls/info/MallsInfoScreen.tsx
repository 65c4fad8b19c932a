import { useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'
import { redirectToHomePage } from '@/core/homePage'
import { i18n } from '@/core/language/i18n'
import type { ScreenProps } from '@/core/navigation'
import { useAppSelector } from '@/core/state'
import { ALL_MALL } from '@/core/values/mallIds'
import { TitledScreen } from '@/ui/headers/TitledScreen'
import { MallDetail } from './MallDetail'

declare module '@/core/navigation' {
  interface RouteParams {
    MallsInfo: undefined
  }
}

/** All about the mall that the app is set to, whichever that is by now. */
export function MallsInfoScreen({ navigation }: ScreenProps<'MallsInfo'>) {
  const isOneMall = useAppSelector(state => state.details.selectedMall > ALL_MALL)
  // Another tab may choose all malls. That shopper is not to be led away from there, so it waits.
  useFocusEffect(
    useCallback(() => {
      if (!isOneMall) redirectToHomePage(navigation)
    }, [isOneMall, navigation]),
  )
  return (
    <TitledScreen title={i18n.t('title_info_mall')}>{isOneMall && <MallDetail />}</TitledScreen>
  )
}

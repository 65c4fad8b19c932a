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

/** The page of the selected mall, which may change while it is open. */
export function MallsInfoScreen({ navigation }: ScreenProps<'MallsInfo'>) {
  const isOneMall = useAppSelector(state => state.details.selectedMall > ALL_MALL)
  // If all malls are selected in another tab, this page returns to the home page, but only when it becomes
  // visible, so that the shopper can stay in the other tab.
  useFocusEffect(
    useCallback(() => {
      if (!isOneMall) redirectToHomePage(navigation)
    }, [isOneMall, navigation]),
  )
  return (
    <TitledScreen title={i18n.t('title_info_mall')}>{isOneMall && <MallDetail />}</TitledScreen>
  )
}

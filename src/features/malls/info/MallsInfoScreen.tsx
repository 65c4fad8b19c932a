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

export function MallsInfoScreen({ navigation }: ScreenProps<'MallsInfo'>) {
  const isOneMall = useAppSelector(state => state.details.selectedMall > ALL_MALL)
  // If all malls are selected in another tab, this page leads home, but only when it becomes visible.
  useFocusEffect(
    useCallback(() => {
      if (!isOneMall) redirectToHomePage(navigation)
    }, [isOneMall, navigation]),
  )
  return (
    <TitledScreen title={i18n.t('title_info_mall')}>{isOneMall && <MallDetail />}</TitledScreen>
  )
}

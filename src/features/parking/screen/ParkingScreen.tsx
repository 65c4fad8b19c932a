import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useState } from 'react'
import { i18n } from '@/core/language/i18n'
import type { ScreenProps } from '@/core/navigation'
import { ParkingSettingTab } from '@/features/parking/setting/ParkingSettingTab'
import { CarVacanciesTab } from '@/features/parking/vacancies/CarVacanciesTab'
import { type Dialogs, useDialogs } from '@/ui/dialogs/dialogs'
import { TabbedScreen } from '@/ui/headers/TabbedScreen'
import { MallPickerHeader } from '@/ui/mallPicker/MallPickerHeader'
import { MemberParkingTab } from './MemberParkingTab'

declare module '@/core/navigation' {
  interface RouteParams {
    Parking:
      | {
          /** 0 for the car parks, 1 for the member's parking, 2 for its settings. */
          tabIndex?: number
          /** Called when the screen is visible, to show an alert. */
          withAlertCallBack?: (alert: Dialogs['alert']) => void
        }
      | undefined
  }
}

const VACANCIES = 0

export function ParkingScreen({ navigation, route: { params } }: ScreenProps<'Parking'>) {
  const { tabIndex, withAlertCallBack } = params ?? {}
  const [selectedIndex, setSelectedIndex] = useState(tabIndex ?? VACANCIES)
  const [isExplaining, setIsExplaining] = useState(false)
  const { alert } = useDialogs()

  function showTab(index: number) {
    setSelectedIndex(index)
    setIsExplaining(false)
  }
  // The parameters apply only once, not at every return.
  useFocusEffect(
    useCallback(() => {
      if (tabIndex === undefined) return
      navigation.setParams({ tabIndex: undefined })
      showTab(tabIndex)
    }, [navigation, tabIndex]),
  )
  useFocusEffect(
    useCallback(() => {
      if (!withAlertCallBack) return
      navigation.setParams({ withAlertCallBack: undefined })
      withAlertCallBack(alert)
    }, [navigation, withAlertCallBack, alert]),
  )

  return (
    <TabbedScreen
      tabs={[
        { title: i18n.t('txt_parking_vacancies'), content: <CarVacanciesTab /> },
        {
          title: i18n.t('txt_parking_member'),
          content: (
            <MemberParkingTab isExplaining={isExplaining} setIsExplaining={setIsExplaining} />
          ),
        },
        { title: i18n.t('txt_parking_setting'), content: <ParkingSettingTab /> },
      ]}
      selectedIndex={selectedIndex}
      onSelectedIndexChange={showTab}
      customMallPicker={
        <MallPickerHeader
          onPressLeftNav={() => (isExplaining ? setIsExplaining(false) : navigation.goBack())}
          hiddenSelect={selectedIndex !== VACANCIES}
        />
      }
      hideLeftButton
    />
  )
}

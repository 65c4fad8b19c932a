import { LinearGradient } from 'expo-linear-gradient'
import { useEffect, useEffectEvent, useState } from 'react'
import { Image, StyleSheet, View, type ImageSourcePropType } from 'react-native'
import type { Mall } from '@/core/database/records'
import { i18n } from '@/core/language/i18n'
import type { ScreenProps } from '@/core/navigation'
import { FirebaseService } from '@/core/reports/analytics'
import { getMemberId } from '@/core/session/session'
import { useInterval } from '@/core/useInterval'
import { MallNameBar } from '@/features/malls/floorPlan/MallNameBar'
import { ButtonTabs } from '@/ui/display/Tabs'
import { roundTarget, Touchable } from '@/ui/display/Touchable'
import { TitledScreen } from '@/ui/headers/TitledScreen'
import { colors } from '@/ui/theme'
import { type FacilityTab, facilityTabs } from './facilityKinds'
import { FacilityQueueList } from './FacilityQueueList'
import { useFacilityStatus } from './useFacilityStatus'

type EasyQueueParams = {
  mall: Mall | null
  /** The mall's id in the washroom service. */
  gId: number
  tabIndex?: FacilityTab
  fromDeeplink?: boolean
}

declare module '@/core/navigation' {
  interface RouteParams {
    EasyQueue: EasyQueueParams
  }
}

const REFRESH_PERIOD = 600_000

/** The reports, by the index of the tab. */
const listEvents = ['washroom_list', 'baby_nursery_list', 'CCC_list'] as const

const toVisit = (params: EasyQueueParams) => ({
  params,
  gId: params.gId,
  tab: params.tabIndex ?? facilityTabs.TOILET_BUTTON,
})

/** How busy a mall's washrooms, baby rooms and service counters are. */
export function EasyQueueScreen({ route, navigation }: ScreenProps<'EasyQueue'>) {
  const [visit, setVisit] = useState(() => toVisit(route.params))
  // A link may open the screen again with other parameters.
  if (visit.params !== route.params) setVisit(toVisit(route.params))
  const { params, tab } = visit
  const { mall } = params
  const status = useFacilityStatus(visit)
  const refresh = () => setVisit({ ...visit })
  useInterval(refresh, REFRESH_PERIOD)

  const [memberId] = useState(getMemberId)
  const logList = (index: FacilityTab) => FirebaseService.logEvent(listEvents[index], memberId)
  const logOpening = useEffectEvent(() =>
    FirebaseService.logEvent('facilities_service_list', `${memberId}_${mall?.id}`),
  )
  useEffect(() => logOpening(), [])
  const logLink = useEffectEvent(() => {
    if (params.fromDeeplink) logList(tab)
  })
  useEffect(() => logLink(), [params])

  function chooseTab(index: number) {
    logList(tab)
    setVisit({ ...visit, tab: index as FacilityTab })
  }

  function explainPictures() {
    FirebaseService.logEvent('index_click', memberId)
    navigation.navigate('EasyQueueInfo')
  }

  const titles = ['txt_toilet', 'txt_nursery_room', 'txt_information_center'] as const
  return (
    <TitledScreen title={i18n.t('txt_facility_service_provide')}>
      <MallNameBar mall={mall} />
      <View style={styles.tabs}>
        <View style={styles.strip}>
          <ButtonTabs
            buttons={titles.map(title => ({ title: i18n.t(title) }))}
            selectedIndex={tab}
            onPress={chooseTab}
            contentStyle={styles.buttons}
          />
          <LinearGradient
            colors={['#FFFFFF00', colors.surface]}
            start={{ x: 0, y: 0 }}
            end={{ x: 1, y: 0 }}
            style={styles.fade}
          />
        </View>
        <Touchable label={i18n.t('txt_easyq_dict')} onPress={explainPictures} style={styles.info}>
          <Image source={require('@/assets/images/Info.png') as ImageSourcePropType} />
        </Touchable>
      </View>
      <View style={styles.line} />
      <FacilityQueueList
        facilityList={status.facilities}
        maintenanceList={status.suspensions}
        facilityType={tab}
        memberId={memberId}
        mall={mall}
        handleRefreshAction={refresh}
        isLoading={status.isLoading}
        error={status.error}
        updatedAt={status.updatedAt}
      />
    </TitledScreen>
  )
}

const styles = StyleSheet.create({
  tabs: { flexDirection: 'row', alignItems: 'center', paddingVertical: 8 },
  // The padding leaves room for the keyboard's focus ring, which the strip would cut off.
  strip: { flex: 1, overflow: 'hidden' },
  buttons: { paddingLeft: 16, paddingRight: 24 },
  // Fades out the end of the row, to show that it can be scrolled.
  fade: { position: 'absolute', top: 0, right: 0, bottom: 0, width: 24, pointerEvents: 'none' },
  info: { ...roundTarget, marginRight: 8 },
  line: { height: 1, marginHorizontal: 16, backgroundColor: colors.line },
})

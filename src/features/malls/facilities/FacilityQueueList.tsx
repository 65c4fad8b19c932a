import { useNavigation } from '@react-navigation/native'
import type { NativeStackNavigationProp } from '@react-navigation/native-stack'
import { StyleSheet, View } from 'react-native'
import type { Mall } from '@/core/database/records'
import { i18n } from '@/core/language/i18n'
import { getInfoByLanguageObj } from '@/core/language/i18nHelpers'
import type { MemberId } from '@/core/member/memberReplies'
import type { ParamList } from '@/core/navigation'
import { FirebaseService } from '@/core/reports/analytics'
import { getInfoByLanguageData } from '@/features/malls/records/jsonTexts'
import { HtmlContentView } from '@/ui/browser/HtmlContentView'
import { AppText } from '@/ui/display/AppText'
import { LoadedList } from '@/ui/lists/LoadedList'
import { colors } from '@/ui/theme'
import { type FacilityTab, facilityTabs } from './facilityKinds'
import { FloorFacilities } from './FloorFacilities'
import { toFloorGroups } from './floorGroups'
import type { FacilityEntry, SuspensionEntry } from './smartToiletService'

type FacilityQueueListProps = {
  facilityList: readonly FacilityEntry[]
  maintenanceList: readonly SuspensionEntry[]
  facilityType: FacilityTab
  memberId?: MemberId
  mall: Mall | null
  handleRefreshAction: () => void
  isLoading: boolean
  error?: unknown
  updatedAt?: string
}

/** The reports, by the index of the tab. */
const mapEvents = ['washroom_map_click', 'babynursery_map_click', 'CCC_map_click'] as const

export function FacilityQueueList({
  facilityList,
  maintenanceList,
  facilityType,
  memberId,
  mall,
  handleRefreshAction,
  isLoading,
  error,
  updatedAt,
}: FacilityQueueListProps) {
  const navigation = useNavigation<NativeStackNavigationProp<ParamList>>()
  const floors = toFloorGroups(facilityList, maintenanceList, facilityType)
  const isForCounters = facilityType === facilityTabs.INFORMATION_CENTER_BUTTON

  function openMap(mall: Mall, floorplanname: string) {
    FirebaseService.logEvent(mapEvents[facilityType], `${memberId}_${floorplanname}`)
    navigation.navigate('EasyQueueFloorPlan', { mall, floorplanname })
  }

  const foot = (
    <View style={styles.foot}>
      {isForCounters && mall && <ServicesLink mall={mall} />}
      {updatedAt && (
        <AppText look="body" style={styles.time}>
          {`${i18n.t('txt_udpate_to')} ${updatedAt}`}
        </AppText>
      )}
      <AppText look="note">{i18n.t('txt_faility_service_last_updated_time')}</AppText>
    </View>
  )
  return (
    <LoadedList
      data={floors}
      renderItem={({ item }) => (
        <FloorFacilities
          floor={item}
          isForCounters={isForCounters}
          onOpenMap={mall ? name => openMap(mall, name) : undefined}
        />
      )}
      keyExtractor={({ floorName }) => floorName}
      isLoading={isLoading}
      error={error}
      onRefresh={handleRefreshAction}
      ListEmptyComponent={null}
      ListFooterComponent={!isLoading && (isForCounters || floors.length > 0) ? foot : undefined}
    />
  )
}

function ServicesLink({ mall }: { mall: Mall }) {
  const navigation = useNavigation<NativeStackNavigationProp<ParamList>>()
  const openServices = () =>
    navigation.navigate('Facilities', {
      webViewUrl: getInfoByLanguageData(mall.services_webview),
      mallName: getInfoByLanguageObj(mall.mallName),
      mallId: mall.id,
    })
  return (
    <View style={styles.remark}>
      <HtmlContentView content={i18n.t('txt_ccc_remark')} onPressLink={openServices} />
    </View>
  )
}

const styles = StyleSheet.create({
  foot: { gap: 2, padding: 16 },
  remark: { marginBottom: 12 },
  time: { color: colors.ink },
})

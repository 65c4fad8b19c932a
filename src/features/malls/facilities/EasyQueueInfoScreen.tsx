import { useEffect } from 'react'
import { Image, ScrollView, StyleSheet, View } from 'react-native'
import { i18n, type TextKey } from '@/core/language/i18n'
import { FirebaseService } from '@/core/reports/analytics'
import { getMemberId } from '@/core/session/session'
import { AppText } from '@/ui/display/AppText'
import { TitledScreen } from '@/ui/headers/TitledScreen'
import { counterKinds, type FacilityKind, roomKinds } from './facilityKinds'

declare module '@/core/navigation' {
  interface RouteParams {
    EasyQueueInfo: undefined
  }
}

/** Explains the icons of the list. */
export function EasyQueueInfoScreen() {
  useEffect(() => FirebaseService.logEvent('facilities_index_list', getMemberId()), [])
  return (
    <TitledScreen title={i18n.t('txt_easyq_dict')}>
      <ScrollView contentContainerStyle={styles.page}>
        <Legend title="txt_facility" kinds={roomKinds} />
        <Legend title="txt_information_center" kinds={counterKinds} />
      </ScrollView>
    </TitledScreen>
  )
}

function Legend({ title, kinds }: { title: TextKey; kinds: readonly FacilityKind[] }) {
  return (
    <View style={styles.group}>
      <AppText look="groupLabel" role="heading">
        {i18n.t(title)}
      </AppText>
      {kinds.map(({ name, picture }) => (
        <View key={name} style={styles.row}>
          <Image source={picture} />
          <AppText look="rowTitle" style={styles.name}>
            {i18n.t(name)}
          </AppText>
        </View>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  page: { gap: 30, padding: 16 },
  group: { gap: 16 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  name: { flex: 1 },
})

import { StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { AppText } from '@/ui/display/AppText'
import { colors } from '@/ui/theme'
import { VantorMark } from './VantorMark'

/** Explains the gold edge of some malls. */
export function ParticipatingMallBadge() {
  const explanation = (
    <AppText look="body" style={styles.text}>
      {i18n.t('txt_participating_mall')}
    </AppText>
  )
  const programmeName = i18n.t('txt_the_vantor')
  return (
    <View style={styles.badge}>
      <View style={styles.edge} />
      {i18n.locale === 'en' && explanation}
      <VantorMark size={22} />
      {programmeName !== '' && (
        <AppText look="body" weight="bold" style={[styles.text, styles.name]}>
          {programmeName}
        </AppText>
      )}
      {i18n.locale !== 'en' && explanation}
    </View>
  )
}

const styles = StyleSheet.create({
  badge: { minHeight: 24, flexDirection: 'row', alignItems: 'center', gap: 9 },
  edge: { width: 4, alignSelf: 'stretch', borderRadius: 2, backgroundColor: colors.gold },
  text: { fontSize: 14 },
  name: { marginLeft: -3, color: colors.brown },
})

import { StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { QuickLinks } from '@/features/home/quickLinks/QuickLinks'
import { ErrorStrip } from '@/ui/display/NoticeStrip'
import { radii } from '@/ui/theme'

type MallLinksProps = {
  /** Closes the notice that the mall is not part of the programme; without this, the notice is not shown. */
  onCloseNotice?: () => void
  /** Shows a single row from edge to edge instead of a card with all links. */
  isStrip: boolean
}

export function MallLinks({ onCloseNotice, isStrip }: MallLinksProps) {
  return (
    <View style={!isStrip && styles.card}>
      {onCloseNotice && (
        <View style={!isStrip && styles.pill}>
          <ErrorStrip text={i18n.t('txt_non_participating_mall')} onClose={onCloseNotice} />
        </View>
      )}
      <QuickLinks useScrollView={isStrip} />
    </View>
  )
}

const styles = StyleSheet.create({
  card: { gap: 16, paddingTop: 20 },
  pill: { overflow: 'hidden', alignSelf: 'center', width: '90%', borderRadius: radii.card },
})

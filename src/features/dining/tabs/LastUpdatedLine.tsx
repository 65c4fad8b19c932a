import { useIsFocused } from '@react-navigation/native'
import { StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { useAppSelector } from '@/core/state'
import { getCurrentTimeWithFormat } from '@/core/values/dates'
import { controlLabel } from '@/ui/controlLabels'
import { AppText } from '@/ui/display/AppText'
import { IconButton } from '@/ui/display/Button'
import { useFootInset } from '@/ui/display/useFootInset'
import { isRefresherButton } from '@/ui/lists/Refresher'
import { colors } from '@/ui/theme'

/** Includes a button to refresh if the list can't be pulled down. */
export function LastUpdatedLine({ onRefresh }: { onRefresh?: () => void }) {
  // A change in any of these renders the line again with the current time.
  useAppSelector(state => state.dining)
  useAppSelector(state => state.details)
  useAppSelector(state => state.memberProfile)
  useAppSelector(state => state.loginInfo)
  useIsFocused()
  const paddingBottom = useFootInset()
  return (
    <View style={[styles.foot, { paddingBottom }]}>
      <View style={styles.line}>
        <AppText look="caption" style={styles.words}>
          {`${i18n.t('txt_dining_last_updated_time')} ${getCurrentTimeWithFormat()}`}
        </AppText>
        {isRefresherButton && onRefresh && (
          <IconButton
            icon="refresh"
            color={colors.quiet}
            label={controlLabel('refresh')}
            onPress={onRefresh}
          />
        )}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  foot: { backgroundColor: '#EEE9DF' },
  line: { minHeight: 36, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 16 },
  words: { color: colors.text },
})

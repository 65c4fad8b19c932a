import { StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { EmptyActionView } from '@/ui/display/EmptyView'
import { colors } from '@/ui/theme'

/** Lies over a page that could not be loaded. */
export function PageFailure({ onRetry }: { onRetry: () => void }) {
  return (
    <View style={[StyleSheet.absoluteFill, styles.cover]}>
      <EmptyActionView
        title={i18n.t('err_open_link')}
        actionText={i18n.t('txt_try_again')}
        onAction={onRetry}
      />
    </View>
  )
}

const styles = StyleSheet.create({ cover: { backgroundColor: colors.surface } })

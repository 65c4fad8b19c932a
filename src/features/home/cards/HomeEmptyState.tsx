/*
 * Shows the picture and text of an empty state above a button, whose press is left entirely to the
 * owner through textAction.
 */
import { StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { TextButton } from '@/ui/display/Button'
import { EmptyView } from '@/ui/display/EmptyView'
import { commonImages } from '@/ui/images'

export function HomeEmptyState({ textAction }: { textAction: () => void }) {
  return (
    <View style={styles.block}>
      <EmptyView image={commonImages.IMG_EMPTY_STATUS} text={i18n.t('txt_empty_status_content')} />
      <TextButton label={i18n.t('txt_redirect_to_other_shop')} onPress={textAction} />
    </View>
  )
}

const styles = StyleSheet.create({ block: { alignItems: 'center', paddingVertical: 20 } })

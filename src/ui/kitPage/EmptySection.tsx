import { StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { EmptyBookmarkView, EmptyView } from '@/ui/display/EmptyView'
import { LoadingOverlay } from '@/ui/display/LoadingOverlay'
import { ListSpinner } from '@/ui/display/Spinner'
import { TryAgain } from '@/ui/display/TryAgain'
import { commonImages } from '@/ui/images'
import { colors } from '@/ui/theme'
import { KitCaption, KitFrame, KitSection } from './KitSection'

export function EmptySection() {
  return (
    <>
      <KitSection title="Empty states">
        <KitFrame style={styles.ground}>
          <EmptyBookmarkView boldTitle="txt_no_bookmarks_yet" />
        </KitFrame>
        <KitFrame style={styles.ground}>
          <EmptyView
            image={commonImages.IMG_EMPTY_STATUS}
            text={i18n.t('txt_empty_status_content')}
          />
        </KitFrame>
        <KitFrame style={styles.ground}>
          <TryAgain onRetry={() => undefined} />
        </KitFrame>
      </KitSection>
      <KitSection title="Loading">
        <View style={styles.row}>
          <KitFrame style={styles.half}>
            <LoadingOverlay isVisible />
          </KitFrame>
          <KitFrame style={[styles.half, styles.ground]}>
            <ListSpinner />
          </KitFrame>
        </View>
        <KitCaption>Whole screen; in place of a list</KitCaption>
      </KitSection>
    </>
  )
}

const styles = StyleSheet.create({
  ground: { backgroundColor: colors.ground },
  row: { flexDirection: 'row', gap: 12 },
  half: { flex: 1, minHeight: 132 },
})

import { StyleSheet } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { EmptyBookmarkView, EmptyView } from '@/ui/display/EmptyView'
import { ListSpinner } from '@/ui/display/Spinner'
import { TryAgain } from '@/ui/display/TryAgain'
import { commonImages } from '@/ui/images'
import { LoadingVeil } from '@/ui/overlays/LoadingOverlay'
import { colors } from '@/ui/theme'
import { KitPiece, KitSection } from './KitSection'

export function EmptySection() {
  return (
    <>
      <KitSection title="Empty states">
        <KitPiece name="EmptyBookmarkView" note="an EmptyActionView" isFramed style={styles.ground}>
          <EmptyBookmarkView boldTitle="txt_no_bookmarks_yet" />
        </KitPiece>
        <KitPiece
          name="EmptyView"
          note="with a picture, or an icon in a TintDisc"
          isFramed
          style={styles.ground}
        >
          <EmptyView
            image={commonImages.IMG_EMPTY_STATUS}
            text={i18n.t('txt_empty_status_content')}
          />
        </KitPiece>
        <KitPiece
          name="TryAgain"
          note="in place of what could not be loaded"
          isFramed
          style={styles.ground}
        >
          <TryAgain onRetry={() => undefined} />
        </KitPiece>
      </KitSection>
      <KitSection title="Loading">
        <KitPiece
          name="LoadingVeil"
          note="over the view that holds it"
          isFramed
          style={styles.overlay}
        >
          <LoadingVeil isVisible />
        </KitPiece>
        <KitPiece
          name="ListSpinner"
          note="a Spinner in place of a list"
          isFramed
          style={styles.ground}
        >
          <ListSpinner />
        </KitPiece>
      </KitSection>
    </>
  )
}

const styles = StyleSheet.create({
  ground: { backgroundColor: colors.ground },
  overlay: { minHeight: 132 },
})

import { Platform, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { getScreenHeight } from '@/core/screen'
import { AppText } from '@/ui/display/AppText'
import { CloseButton } from '@/ui/display/Button'
import { LiveRegion } from '@/ui/display/LiveRegion'
import { PageCover } from '@/ui/overlays/PageCover'
import { cardShadow, colors, radii } from '@/ui/theme'

type ReceiptInfoPopupProps = {
  popupTitle: string
  popupMessage: string
  /** Closes it. */
  onPress: () => void
  /** Of the box. */
  style?: StyleProp<ViewStyle>
}

export function ReceiptInfoPopup({
  popupTitle,
  popupMessage,
  onPress,
  style,
}: ReceiptInfoPopupProps) {
  return (
    <PageCover onBack={onPress} style={styles.cover}>
      <LiveRegion
        text={popupMessage}
        style={[styles.box, { top: getScreenHeight() / 2 - 180 }, style]}
        role="dialog"
        aria-modal
        aria-label={popupMessage}
      >
        <View style={styles.head}>
          <AppText look="groupLabel" style={styles.title}>
            {popupTitle}
          </AppText>
          <CloseButton onPress={onPress} />
        </View>
        <AppText look="field">{popupMessage}</AppText>
      </LiveRegion>
    </PageCover>
  )
}

const styles = StyleSheet.create({
  cover: { alignItems: 'center' },
  box: {
    width: '92%',
    minHeight: Platform.OS === 'android' ? 230 : 200,
    paddingHorizontal: 20,
    paddingBottom: 20,
    borderWidth: 1,
    borderColor: colors.edge,
    borderRadius: radii.card,
    boxShadow: cardShadow,
    backgroundColor: colors.surface,
  },
  head: { flexDirection: 'row', alignItems: 'center', marginRight: -12, paddingTop: 8 },
  title: { flex: 1 },
})

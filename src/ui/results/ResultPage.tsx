import type { ReactNode } from 'react'
import { Image, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native'
import { AppText } from '@/ui/display/AppText'
import { useTopInset } from '@/ui/display/insets'
import { DISC_RISE, useFootInset } from '@/ui/display/useFootInset'
import { commonImages } from '@/ui/images'
import { kitPictures } from '@/ui/pictures/kitPictures'
import { rewardImages } from '@/ui/rewardImages'
import { colors } from '@/ui/theme'
import { ClosingBar } from './ClosingBar'
import { GoldenGround } from './GoldenGround'

type ResultPageProps = {
  /** Shown in capitals. */
  title?: string
  outcome?: 'success' | 'error'
  text?: string
  /** Shown in addition to the text or instead of it. */
  children?: ReactNode
} & (
  | {
      /** One or two `Button`s, the main one first, for the light page. */
      buttons: ReactNode
      onClose?: undefined
    }
  | {
      /** For the bar at the bottom of the golden page. */
      onClose: () => void
      buttons?: undefined
    }
)

/** The end of a task: its result, with buttons for what is next or a bar that closes the page. */
export function ResultPage({ title, outcome, text, buttons, onClose, children }: ResultPageProps) {
  const { height } = useWindowDimensions()
  const top = useTopInset()
  const pictures = onClose ? picturesOnGold : picturesOnLight
  return (
    <View style={styles.page}>
      {onClose ? (
        <GoldenGround />
      ) : (
        <Image source={rewardImages.IMG_WHITE_BACKGROUND} style={styles.pattern} aria-hidden />
      )}
      <ScrollView
        contentContainerStyle={[styles.content, { paddingTop: top + getHeadroom(height) }]}
      >
        {Boolean(title) && (
          <AppText look="screenHeading" role="heading" style={styles.centred}>
            {title!.toUpperCase()}
          </AppText>
        )}
        {outcome && (
          <View style={styles.picture}>
            <Image source={pictures[outcome]} />
          </View>
        )}
        {Boolean(text) && (
          <AppText look="rowTitle" style={[styles.centred, !outcome && styles.belowTitle]}>
            {text}
          </AppText>
        )}
        {children}
      </ScrollView>
      {onClose ? <ClosingBar onPress={onClose} /> : <ResultButtons>{buttons}</ResultButtons>}
    </View>
  )
}

function ResultButtons({ children }: { children: ReactNode }) {
  const paddingBottom = 16 + useFootInset(DISC_RISE)
  return <View style={[styles.buttons, { paddingBottom }]}>{children}</View>
}

/** The space above the title, which is smaller on a small phone. */
const getHeadroom = (height: number) => Math.max(24, height * 0.28 - 101)

const picturesOnGold = { success: kitPictures.success, error: kitPictures.error }
const picturesOnLight = {
  success: commonImages.IMG_PAYMENT_SUCCESS_STATUS,
  error: commonImages.IMG_PAYMENT_CANCEL_STATUS,
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.ground },
  pattern: { position: 'absolute', width: '100%', height: '100%' },
  content: { flexGrow: 1, paddingHorizontal: 44, paddingBottom: 24 },
  centred: { textAlign: 'center' },
  belowTitle: { marginTop: 20 },
  // Centres both pictures in the same area, although one is smaller.
  picture: { height: 100, alignItems: 'center', justifyContent: 'center', marginVertical: 25 },
  buttons: { gap: 12, paddingHorizontal: 20, paddingTop: 12 },
})

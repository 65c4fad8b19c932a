import { useState } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import type { ScreenProps } from '@/core/navigation'
import { useScreenWidth } from '@/core/screen'
import { CloseButton } from '@/ui/display/Button'
import { useTopInset } from '@/ui/display/insets'
import { TickBox } from '@/ui/fields/Choice'
import { ImageCarousel } from '@/ui/pictures/ImageCarousel'
import { Picture } from '@/ui/pictures/Picture'
import { colors } from '@/ui/theme'
import { TUTORIAL_ENTRIES } from './tutorialEntries'

declare module '@/core/navigation' {
  interface RouteParams {
    UploadReceiptTutorial:
      | {
          showNeverShowGuidelineButton?: boolean
          /** Has to close the tutorial. The parameter tells whether to skip it in future. */
          handleDisableGuideline?: (isTickNeverShow: boolean) => void
        }
      | undefined
  }
}

const pictures = { en: 'illustration', tc: 'illustration_tc', sc: 'illustration_sc' } as const

export function UploadReceiptTutorialScreen({
  route: { params },
}: ScreenProps<'UploadReceiptTutorial'>) {
  const width = useScreenWidth()
  const maxHeight = useWindowDimensions().height * 0.8
  const top = useTopInset() + 8
  const [activeSlideIndex, setActiveSlideIndex] = useState(0)
  const [isTickNeverShow, setIsTickNeverShow] = useState(false)
  const isLast = TUTORIAL_ENTRIES[activeSlideIndex]?.id === TUTORIAL_ENTRIES.length

  return (
    <View style={styles.page}>
      <ImageCarousel
        data={TUTORIAL_ENTRIES}
        loops={false}
        hasDotsBelow
        onSnapToItem={setActiveSlideIndex}
        renderItem={({ item }) => (
          <Picture
            alt={item.words.map(key => i18n.t(key)).join(' ')}
            source={item[pictures[i18n.locale]]}
            resizeMode="contain"
            style={[styles.picture, { width, maxHeight }]}
          />
        )}
      />
      {isLast && params?.showNeverShowGuidelineButton && (
        <TickBox
          label={i18n.t('txt_dont_show_again')}
          isOn={isTickNeverShow}
          onPress={() => setIsTickNeverShow(!isTickNeverShow)}
          style={styles.tick}
        />
      )}
      {isLast && (
        <CloseButton
          hasDisc
          onPress={() => params?.handleDisableGuideline?.(isTickNeverShow)}
          style={[styles.close, { top }]}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.surface },
  picture: { aspectRatio: 390 / 675 },
  tick: { alignSelf: 'center' },
  close: { position: 'absolute', right: 16 },
})

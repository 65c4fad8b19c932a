import type { ReactNode } from 'react'
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { controlLabel } from '@/ui/controlLabels'
import { AppText } from '@/ui/display/AppText'
import { IconButton } from '@/ui/display/Button'
import { Touchable } from '@/ui/display/Touchable'
import { colors, radii } from '@/ui/theme'
import { receiptPictures } from './receiptPictures'

type PhotoPanelProps = {
  caption: string
  /** Null before there is one. */
  photo: string | null
  /** Shown before there is a photo, or instead of the receipt's photo. */
  sample: ImageSourcePropType
  isSampleShown?: boolean
  onPress: () => void
  onEnlarge: (uri: string) => void
  /** Shown over the photo; it does not react to taps. */
  children?: ReactNode
}

export function PhotoPanel({
  caption,
  photo,
  sample,
  isSampleShown = !photo,
  onPress,
  onEnlarge,
  children,
}: PhotoPanelProps) {
  const name = caption.replaceAll('\n', ' ')
  return (
    <View style={styles.half}>
      <Touchable label={name} onPress={onPress} style={[styles.panel, photo && styles.filled]}>
        {isSampleShown ? (
          <View style={styles.area}>
            <Image source={sample} style={styles.sample} resizeMode="contain" />
          </View>
        ) : (
          <Image source={{ uri: photo! }} style={styles.area} resizeMode="cover" />
        )}
        <View style={[styles.caption, photo && styles.filledCaption]}>
          <AppText
            look="field"
            weight="bold"
            style={[styles.captionText, photo && styles.filledCaptionText]}
          >
            {caption}
          </AppText>
        </View>
      </Touchable>
      {children && (
        <View style={styles.cover} pointerEvents="none">
          {children}
        </View>
      )}
      {photo && !isSampleShown && (
        <IconButton
          icon="search"
          label={`${controlLabel('enlarge')}, ${name}`}
          hasDisc
          onPress={() => onEnlarge(photo)}
          style={[styles.magnifier, Boolean(children) && styles.upper]}
        />
      )}
    </View>
  )
}

type PhotoPanelsProps = {
  receipt: string | null
  slip: string | null
  isMovieTicket: boolean
  /** The receipt itself serves as the payment slip. */
  needsNoSlip: boolean
  onPressReceipt: () => void
  onPressSlip: () => void
  onEnlarge: (uri: string) => void
}

export function PhotoPanels({
  receipt,
  slip,
  isMovieTicket,
  needsNoSlip,
  onPressReceipt,
  onPressSlip,
  onEnlarge,
}: PhotoPanelsProps) {
  const samples = receiptPictures[i18n.locale]
  const receiptCaption = isMovieTicket
    ? 'txt_upload_receipt_movie_ticket'
    : 'txt_merchants_printed_receipt'
  return (
    <View style={styles.row}>
      <PhotoPanel
        caption={i18n.t(receiptCaption)}
        photo={receipt}
        sample={isMovieTicket ? samples.movieTicket : samples.receipt}
        onPress={onPressReceipt}
        onEnlarge={onEnlarge}
      />
      <PhotoPanel
        caption={i18n.t('txt_electronic_payment_slip')}
        photo={slip}
        sample={(slip ? needsNoSlip : isMovieTicket) ? samples.noSlip : samples.slip}
        isSampleShown={!slip || needsNoSlip}
        onPress={onPressSlip}
        onEnlarge={onEnlarge}
      />
    </View>
  )
}

/** An example of the payment slip in the position of its panel, for the view that covers the form. */
export const SampleSlip = () => (
  <View style={styles.row}>
    <View style={styles.half} />
    <View style={[styles.half, styles.panel]}>
      <View style={styles.area}>
        <Image
          source={receiptPictures[i18n.locale].slip}
          style={styles.sample}
          resizeMode="contain"
        />
      </View>
    </View>
  </View>
)

/** The distance from the edges of the form to the panels. */
export const panelMargins = { paddingTop: 20, paddingHorizontal: 24 }

const AREA_HEIGHT = 250
const CAPTION_HEIGHT = 66

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12 },
  half: { flex: 1 },
  panel: {
    flex: 1,
    overflow: 'hidden',
    borderWidth: 2,
    borderColor: colors.gold,
    borderRadius: radii.picture,
    backgroundColor: colors.surface,
  },
  filled: { borderColor: colors.ink },
  area: { width: '100%', height: AREA_HEIGHT, padding: 12 },
  sample: { width: '100%', height: '100%' },
  caption: {
    flex: 1,
    minHeight: CAPTION_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 6,
    backgroundColor: colors.gold,
  },
  filledCaption: { backgroundColor: colors.ink },
  captionText: { fontSize: 13, lineHeight: 17, color: colors.brown, textAlign: 'center' },
  filledCaptionText: { color: colors.surface },
  magnifier: { position: 'absolute', top: AREA_HEIGHT - 44 - 6, right: 8 },
  upper: { top: 8 },
  cover: { position: 'absolute', top: 0, left: 0, right: 0, height: AREA_HEIGHT },
})

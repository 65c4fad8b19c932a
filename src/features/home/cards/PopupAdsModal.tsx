import { useState } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { followLink } from '@/core/links/openLink'
import { useScreenWidth } from '@/core/screen'
import { stopwatch } from '@/core/stopwatch'
import type { PopupAd } from '@/features/settings/popupAdsService'
import { CloseButton } from '@/ui/display/Button'
import { useBottomInset, useTopInset } from '@/ui/display/insets'
import { Touchable } from '@/ui/display/Touchable'
import { RisingPanel } from '@/ui/overlays/Sheet'
import { RemotePicture } from '@/ui/pictures/RemotePicture'
import { usePictureProportion } from '@/ui/pictures/usePictureProportion'
import { colors, radii } from '@/ui/theme'
import { ZoomView } from '@/ui/zoom/ZoomView'

/** In milliseconds. An earlier tap was meant for what the advertisement has covered. */
const TAP_GUARD = 1000
/** In milliseconds. The link opens after the advertisement has disappeared. */
const CLOSING = 300

const MARGIN = 24
const HEAD = 56
/** Height divided by width, until the picture's own proportion is known. */
const USUAL_PROPORTION = 1.5

type PopupAdsModalProps = {
  /** One of them is chosen at random when the component is created. */
  popupAds: readonly PopupAd[]
  visible: boolean
  onPressCloseButton: () => void
}

export function PopupAdsModal({ popupAds, visible, onPressCloseButton }: PopupAdsModalProps) {
  const [ad] = useState(() => popupAds[Math.floor(Math.random() * popupAds.length)])
  if (!ad) return null

  const follow = () => {
    onPressCloseButton()
    const { link, name } = ad
    if (link) setTimeout(() => followLink(link, name), CLOSING)
  }
  return (
    <RisingPanel isOpen={visible} onClose={onPressCloseButton} label={ad.name} style={styles.panel}>
      <Advertisement ad={ad} onPress={follow} onClose={onPressCloseButton} />
    </RisingPanel>
  )
}

type AdvertisementProps = { ad: PopupAd; onPress: () => void; onClose: () => void }

/** The picture with its cross, as large as the window allows. It is created again at each opening. */
function Advertisement({ ad, onPress, onClose }: AdvertisementProps) {
  const [sinceOpened] = useState(stopwatch)
  const press = () => {
    if (sinceOpened() > TAP_GUARD) onPress()
  }
  const insets = useTopInset() + useBottomInset()
  const proportion = usePictureProportion(ad.image) ?? USUAL_PROPORTION
  const room = useWindowDimensions().height - insets - 2 * HEAD
  const width = Math.min(useScreenWidth() - 2 * MARGIN, room / proportion)
  const height = width * proportion
  return (
    <>
      <ZoomView minZoom={1} maxZoom={4} style={[StyleSheet.absoluteFill, styles.window]}>
        <Touchable label={ad.name} onPress={press} heldStyle={null}>
          <RemotePicture uri={ad.image} style={[styles.picture, { width, height }]} />
        </Touchable>
      </ZoomView>
      <View style={[styles.frame, { width, height: height + 2 * HEAD }]}>
        <CloseButton color={colors.surface} onPress={onClose} style={styles.cross} />
      </View>
    </>
  )
}

const styles = StyleSheet.create({
  panel: { height: '100%', maxHeight: '100%', alignItems: 'center', justifyContent: 'center' },
  window: { alignItems: 'center', justifyContent: 'center' },
  picture: { borderRadius: radii.card },
  // The frame extends beyond the picture by the height of the cross, at both ends.
  frame: { alignItems: 'flex-end', pointerEvents: 'box-none' },
  cross: { backgroundColor: 'rgba(45, 41, 38, 0.8)' },
})

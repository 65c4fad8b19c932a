import { useEffect, useState } from 'react'
import { Image, StyleSheet, useWindowDimensions, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { useScreenWidth } from '@/core/screen'
import { AppText } from '@/ui/display/AppText'
import { Spinner } from '@/ui/display/Spinner'
import { TryAgain } from '@/ui/display/TryAgain'
import { Picture } from '@/ui/pictures/Picture'
import { ZoomView } from '@/ui/zoom/ZoomView'
import { toPlanSize } from './planSize'

type FloorPlanZoomImageProps = {
  /** Undefined until the floor is known. */
  imageURL?: string
}

/** A floor plan. It is as wide as the screen at first, and can be zoomed and moved. */
export function FloorPlanZoomImage({ imageURL }: FloorPlanZoomImageProps) {
  const [attempt, setAttempt] = useState(1)
  return (
    // The key starts again for another picture, or for another try.
    <MeasuredPlan
      key={`${attempt} ${imageURL}`}
      imageURL={imageURL}
      onRetry={() => setAttempt(attempt + 1)}
    />
  )
}

type MeasuredPlanProps = FloorPlanZoomImageProps & { onRetry: () => void }

function MeasuredPlan({ imageURL, onRetry }: MeasuredPlanProps) {
  const width = useScreenWidth()
  const height = useWindowDimensions().height * 0.8
  const frame = { width, height }
  const [plan, setPlan] = useState<ReturnType<typeof toPlanSize> | 'failed'>()

  useEffect(() => {
    if (imageURL === undefined) return
    let isOpen = true
    const fail = () => isOpen && setPlan('failed')
    Image.getSize(
      imageURL,
      (ownWidth, ownHeight) => isOpen && setPlan(toPlanSize(ownWidth, ownHeight)),
      fail,
    )
    return () => {
      isOpen = false
    }
  }, [imageURL])

  if (plan === 'failed') {
    return (
      <View style={frame}>
        <TryAgain onRetry={onRetry} />
      </View>
    )
  }
  if (!plan) {
    return (
      <View style={[styles.waiting, frame]}>
        <Spinner />
        <AppText look="body">{i18n.t('txt_image_is_loading')}</AppText>
      </View>
    )
  }
  // The picture extends beyond the layer, so that it is zoomed around the layer's centre.
  const place = { left: (width - plan.width) / 2, top: height / 2 - plan.height }
  return (
    <ZoomView
      key={width}
      minZoom={width / plan.width}
      isFree
      style={frame}
      layerStyle={{ width, height: plan.height }}
    >
      <Picture
        source={{ uri: imageURL }}
        alt={i18n.t('title_info_floorplan')}
        style={[styles.picture, plan, place]}
      />
    </ZoomView>
  )
}

const styles = StyleSheet.create({
  waiting: { alignItems: 'center', justifyContent: 'center', gap: 12 },
  picture: { position: 'absolute' },
})

import { useState } from 'react'
import { StyleSheet, View, type LayoutRectangle } from 'react-native'
import { RemotePicture } from '@/ui/pictures/RemotePicture'
import { usePictureProportion } from '@/ui/pictures/usePictureProportion'
import { ZoomView } from './ZoomView'

type ZoomPictureProps = {
  picture?: string | null
  /** What screen readers call it. */
  alt?: string
  maxZoom?: number
}

/** Laid out in its largest size: an iPhone keeps no more of a picture's pixels than its layout needs. */
export function ZoomPicture({ picture, alt, maxZoom = 4 }: ZoomPictureProps) {
  const [room, setRoom] = useState<LayoutRectangle>()
  const proportion = usePictureProportion(picture)
  return (
    <View style={styles.room} onLayout={event => setRoom(event.nativeEvent.layout)}>
      {room && (
        // The key starts again for another picture or after the phone was turned, as the limits have changed.
        <ZoomView
          key={`${proportion} ${room.width} ${room.height}`}
          minZoom={1 / maxZoom}
          maxZoom={1}
          style={styles.frame}
        >
          <RemotePicture
            uri={picture}
            alt={alt}
            resizeMode="contain"
            style={[styles.picture, fitInto(room, maxZoom, proportion)]}
          />
        </ZoomView>
      )}
    </View>
  )
}

/** As wide as the area. A picture that is too tall for that keeps a small distance from the edges. */
function fitInto({ width, height }: LayoutRectangle, zoom: number, proportion = height / width) {
  const excess = (proportion * width) / height
  const shownWidth = zoom * (excess < 1 ? width : width / (excess + 0.1))
  return { width: shownWidth, height: shownWidth * proportion }
}

const styles = StyleSheet.create({
  room: { flex: 1 },
  frame: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  picture: { backgroundColor: 'transparent' },
})

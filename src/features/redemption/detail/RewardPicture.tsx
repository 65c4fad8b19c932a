import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useScreenWidth } from '@/core/screen'
import { Touchable } from '@/ui/display/Touchable'
import { AutoHeightImage } from '@/ui/pictures/AutoHeightImage'
import { PictureViewer } from '@/ui/zoom/PictureViewer'

const MAX_ZOOM = 4

type RewardPictureProps = {
  image?: string | null
  /** With a label, the picture can be opened on the full screen to be zoomed. */
  label?: string
}

export function RewardPicture({ image, label }: RewardPictureProps) {
  const [isOpen, setIsOpen] = useState(false)
  const screenWidth = useScreenWidth()
  if (!image) {
    return (
      <View style={styles.noPicture}>
        <AutoHeightImage initialWidth={screenWidth - 32} />
      </View>
    )
  }
  if (label === undefined) return <AutoHeightImage imagePath={image} />
  return (
    <>
      <Touchable label={label} onPress={() => setIsOpen(true)} heldStyle={null}>
        <AutoHeightImage imagePath={image} />
      </Touchable>
      {isOpen && (
        <PictureViewer
          picture={image}
          label={label}
          maxZoom={MAX_ZOOM}
          onClose={() => setIsOpen(false)}
        />
      )}
    </>
  )
}

const styles = StyleSheet.create({ noPicture: { alignItems: 'center' } })

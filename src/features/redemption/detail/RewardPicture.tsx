import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useScreenWidth } from '@/core/screen'
import { Touchable } from '@/ui/display/Touchable'
import { AutoHeightImage } from '@/ui/pictures/AutoHeightImage'
import { PictureViewer } from '@/ui/zoom/PictureViewer'

const MAX_ZOOM = 4

/** At the head of a reward's page; it opens on the whole screen to be zoomed. */
export function RewardPicture({ image, label }: { image?: string; label: string }) {
  const [isOpen, setIsOpen] = useState(false)
  const screenWidth = useScreenWidth()
  if (!image) {
    return (
      <View style={styles.noPicture}>
        <AutoHeightImage initialWidth={screenWidth - 32} />
      </View>
    )
  }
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

import { useNavigation } from '@react-navigation/native'
import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSingleRun } from '@/core/useSingleRun'
import { type Flash, PhotoCamera, type PhotoCameraHandle } from '@/platform/PhotoCamera'
import { controlLabel } from '@/ui/controlLabels'
import { IconButton } from '@/ui/display/Button'
import { useTopInset } from '@/ui/display/insets'
import { Touchable } from '@/ui/display/Touchable'
import { CameraFrame } from '@/ui/scanner/CameraFrame'
import { colors, radii } from '@/ui/theme'

type PhotoTakerProps = {
  /** Called with the address of the first photo. */
  onPhoto: (photo: string) => void
  onCancel: () => void
  /** Lets the member choose the camera and the flash. */
  isAdjustable?: boolean
}

const nextFlash = { auto: 'on', on: 'off', off: 'auto' } as const satisfies Record<Flash, Flash>
const flashLabels = { auto: 'flashAuto', on: 'flashOn', off: 'flashOff' } as const

export function PhotoTaker({ onPhoto, onCancel, isAdjustable = false }: PhotoTakerProps) {
  const navigation = useNavigation()
  const top = useTopInset() + 8
  const camera = useRef<PhotoCameraHandle>(null)
  const [flash, setFlash] = useState<Flash>('auto')
  const [facing, setFacing] = useState<'back' | 'front'>('back')
  const [takePhoto, isTaking] = useSingleRun(async () => {
    const photo = await camera.current?.takePhoto()
    // Ignored if the member has cancelled meanwhile.
    if (photo && navigation.isFocused()) onPhoto(photo)
  })

  return (
    <CameraFrame
      renderCamera={onRefused => (
        <PhotoCamera ref={camera} facing={facing} flash={flash} onRefused={onRefused} />
      )}
      controls={
        <Touchable
          label={controlLabel('takePhoto')}
          aria-busy={isTaking}
          onPress={() => void takePhoto()}
          style={styles.shutter}
        >
          <View style={[styles.shutterDisc, isTaking && styles.taking]} />
        </Touchable>
      }
      onCancel={onCancel}
    >
      {isAdjustable && (
        <View style={[styles.settings, { top }]}>
          <IconButton
            icon={flash === 'off' ? 'flashOff' : 'flash'}
            label={controlLabel(flashLabels[flash])}
            color={flash === 'on' ? colors.gold : colors.surface}
            onPress={() => setFlash(nextFlash[flash])}
          />
          <IconButton
            icon="refresh"
            label={controlLabel('otherCamera')}
            color={colors.surface}
            onPress={() => setFacing(facing === 'back' ? 'front' : 'back')}
          />
        </View>
      )}
    </CameraFrame>
  )
}

const styles = StyleSheet.create({
  settings: {
    position: 'absolute',
    left: 8,
    right: 8,
    flexDirection: 'row',
    justifyContent: 'space-between',
  },
  shutter: {
    alignSelf: 'center',
    width: 72,
    height: 72,
    marginTop: 20,
    padding: 5,
    borderWidth: 4,
    borderColor: colors.surface,
    borderRadius: radii.round,
  },
  shutterDisc: { flex: 1, borderRadius: radii.round, backgroundColor: colors.surface },
  taking: { opacity: 0.5 },
})

import type { CameraView } from 'expo-camera'
import { type Ref, useImperativeHandle, useRef } from 'react'
import { StyleSheet } from 'react-native'
import { useCameraLibrary } from './useCameraLibrary'

export type PhotoCameraHandle = {
  /** The address of a new photo; nothing where the camera is not ready, or fails. */
  takePhoto: () => Promise<string | undefined>
}

export type Flash = 'auto' | 'on' | 'off'

type PhotoCameraProps = {
  ref?: Ref<PhotoCameraHandle>
  facing?: 'back' | 'front'
  flash?: Flash
  /** There is no camera, or the app may not use it. */
  onRefused: () => void
}

// Browsers would write a PNG, which is many times as large.
const options = { quality: 0.5, imageType: 'jpg' } as const

/** What the camera sees, over the whole of the view that holds it. */
export function PhotoCamera({ ref, facing = 'back', flash = 'auto', onRefused }: PhotoCameraProps) {
  const camera = useRef<CameraView>(null)
  const library = useCameraLibrary({ onRefused })
  useImperativeHandle(ref, () => ({
    async takePhoto() {
      const photo = await camera.current?.takePictureAsync(options).catch(() => undefined)
      return photo?.uri
    },
  }))

  if (!library) return null
  return (
    <library.CameraView
      ref={camera}
      facing={facing}
      flash={flash}
      onMountError={onRefused}
      style={StyleSheet.absoluteFill}
    />
  )
}

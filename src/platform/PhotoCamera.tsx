import type { CameraView } from 'expo-camera'
import { type Ref, useEffect, useImperativeHandle, useRef } from 'react'
import { StyleSheet } from 'react-native'
import { useCameraLibrary } from './useCameraLibrary'

export type PhotoCameraHandle = {
  /** The address of a new photo, once the camera is ready; nothing where it fails. */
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

/** Between two looks at a camera that gets ready, in milliseconds. */
const PAUSE = 100

/** What the camera sees, over the whole of the view that holds it. */
export function PhotoCamera({ ref, facing = 'back', flash = 'auto', onRefused }: PhotoCameraProps) {
  const camera = useRef<CameraView>(null)
  const state = useRef<'starting' | 'ready' | 'over'>('starting')
  function refuse() {
    state.current = 'over'
    onRefused()
  }
  const library = useCameraLibrary({ onRefused: refuse })
  useEffect(
    () => () => {
      state.current = 'over'
    },
    [],
  )

  useImperativeHandle(ref, () => ({
    async takePhoto() {
      while (state.current !== 'over') {
        // An Android phone never answers who asks earlier.
        if (state.current === 'ready') {
          try {
            return (await camera.current?.takePictureAsync(options))?.uri
          } catch (error) {
            // A browser's camera is ready a moment before its first picture.
            if ((error as { code?: string }).code !== 'ERR_CAMERA_NOT_READY') return undefined
          }
        }
        await new Promise(resolve => setTimeout(resolve, PAUSE))
      }
      return undefined
    },
  }))

  if (!library) return null
  return (
    <library.CameraView
      ref={camera}
      facing={facing}
      flash={flash}
      onCameraReady={() => {
        // Browsers call also a camera ready that they have just refused.
        if (state.current === 'starting') state.current = 'ready'
      }}
      onMountError={refuse}
      style={StyleSheet.absoluteFill}
    />
  )
}

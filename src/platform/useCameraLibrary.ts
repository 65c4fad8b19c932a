import type * as CameraLibrary from 'expo-camera'
import { useEffect, useEffectEvent, useState } from 'react'
import { askForAccess, type Access } from './permission'

/** Whether the app may use the camera. Asks for permission if the system still allows it. */
export async function askForCamera(): Promise<Access> {
  const { Camera } = await import('expo-camera')
  return askForAccess(Camera.getCameraPermissionsAsync, Camera.requestCameraPermissionsAsync)
}

type Options = {
  /** Called if there is no camera, or the app may not use it. */
  onRefused: () => void
  /** Has to finish before the camera opens. */
  prepare?: () => Promise<void>
}

/** The library that draws the camera's picture, as soon as the app may use the camera. */
export function useCameraLibrary({ onRefused, prepare }: Options) {
  const [library, setLibrary] = useState<typeof CameraLibrary>()
  const refuse = useEffectEvent(onRefused)
  const open = useEffectEvent(async () => {
    const [opened] = await Promise.all([import('expo-camera'), prepare?.()])
    const { granted } = await opened.Camera.requestCameraPermissionsAsync()
    return granted ? opened : undefined
  })
  useEffect(() => {
    let isGone = false
    const show = (opened?: typeof CameraLibrary) => {
      if (isGone) return
      if (opened) setLibrary(opened)
      else refuse()
    }
    open().then(show, () => show())
    return () => {
      isGone = true
    }
  }, [])
  return library
}

import type * as CameraLibrary from 'expo-camera'
import { useEffect, useEffectEvent, useState } from 'react'
import { askForAccess, type Access } from './permission'

/** Whether the app may use the camera. It is asked for where the system has a question for that. */
export async function askForCamera(): Promise<Access> {
  const { Camera } = await import('expo-camera')
  return askForAccess(Camera.getCameraPermissionsAsync, Camera.requestCameraPermissionsAsync)
}

type Options = {
  /** There is no camera, or the app may not use it. */
  onRefused: () => void
  /** Has to be there before the camera opens. */
  prepare?: () => Promise<void>
}

/** What draws the camera's picture, once the app may use the camera. */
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

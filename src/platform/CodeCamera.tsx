import type * as CameraLibrary from 'expo-camera'
import { useEffect, useEffectEvent, useState } from 'react'
import { StyleSheet } from 'react-native'
import { prepareCodeReader } from './codeReader'

type CodeCameraProps = {
  /** Called for as long as a QR code is in the picture. */
  onRead: (code: string) => void
  /** There is no camera, or the app may not use it. */
  onRefused: () => void
}

async function openCamera() {
  const [library] = await Promise.all([import('expo-camera'), prepareCodeReader()])
  const { granted } = await library.Camera.requestCameraPermissionsAsync()
  return granted ? library : undefined
}

/** What the camera at the back sees, over the whole of the view that holds it. */
export function CodeCamera({ onRead, onRefused }: CodeCameraProps) {
  const [library, setLibrary] = useState<typeof CameraLibrary>()
  const refuse = useEffectEvent(onRefused)
  useEffect(() => {
    let isGone = false
    const show = (opened?: typeof CameraLibrary) => {
      if (isGone) return
      if (opened) setLibrary(opened)
      else refuse()
    }
    openCamera().then(show, () => show())
    return () => {
      isGone = true
    }
  }, [])

  if (!library) return null
  return (
    <library.CameraView
      facing="back"
      flash="auto"
      barcodeScannerSettings={{ barcodeTypes: ['qr'] }}
      onBarcodeScanned={({ data }) => onRead(data)}
      onMountError={onRefused}
      style={StyleSheet.absoluteFill}
    />
  )
}

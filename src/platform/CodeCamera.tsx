import { StyleSheet } from 'react-native'
import { prepareCodeReader } from './codeReader'
import { useCameraLibrary } from './useCameraLibrary'

type CodeCameraProps = {
  /** Called repeatedly while a QR code is visible. */
  onRead: (code: string) => void
  /** Called if there is no camera, or the app may not use it. */
  onRefused: () => void
}

export function CodeCamera({ onRead, onRefused }: CodeCameraProps) {
  const library = useCameraLibrary({ onRefused, prepare: prepareCodeReader })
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

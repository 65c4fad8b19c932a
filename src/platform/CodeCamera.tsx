import { StyleSheet } from 'react-native'
import { prepareCodeReader } from './codeReader'
import { useCameraLibrary } from './useCameraLibrary'

type CodeCameraProps = {
  /** Called for as long as a QR code is in the picture. */
  onRead: (code: string) => void
  /** There is no camera, or the app may not use it. */
  onRefused: () => void
}

/** What the camera at the back sees, over the whole of the view that holds it. */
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

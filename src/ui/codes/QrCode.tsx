import { controlLabel } from '@/ui/controlLabels'
import { CodePicture } from './CodePicture'
import { toQrShape } from './codeShapes'

type QrCodeProps = {
  /** If it is empty, the square stays white. */
  value: string
  size?: number
}

/** Scanners only find the edge of the code if there is a white margin around it. */
export function QrCode({ value, size = 240 }: QrCodeProps) {
  return (
    <CodePicture
      value={value}
      toShape={toQrShape}
      label={controlLabel('qrCode')}
      style={{ width: size, height: size }}
    />
  )
}

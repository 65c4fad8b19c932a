import { controlLabel } from '@/ui/controlLabels'
import { CodePicture } from './CodePicture'
import { toQrShape } from './codeShapes'

type QrCodeProps = {
  /** An empty one leaves the square white. */
  value: string
  size?: number
}

/** Stands on a white square with a margin, or readers don't find its edge. */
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

import { controlLabel } from '@/ui/controlLabels'
import { CodePicture } from './CodePicture'
import { toBarShape } from './codeShapes'

type BarCodeProps = { value: string; height?: number }

/** A CODE128 bar code over the full width. */
export function BarCode({ value, height = 80 }: BarCodeProps) {
  return (
    <CodePicture
      value={value}
      toShape={toBarShape}
      label={controlLabel('barCode')}
      style={{ width: '100%', height }}
    />
  )
}

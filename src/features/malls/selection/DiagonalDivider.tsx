import { Defs, Path, Pattern, Rect, Svg } from '@/ui/display/svg'
import { colors } from '@/ui/theme'

const HEIGHT = 8

/** Separates two lists with similar rows. */
export function DiagonalDivider() {
  return (
    <Svg width="100%" height={HEIGHT} aria-hidden>
      <Defs>
        <Pattern id="stripes" width={HEIGHT} height={HEIGHT} patternUnits="userSpaceOnUse">
          <Path d="M0 8 8 0M-2 2l4-4M6 10l4-4" stroke={colors.disabled} strokeWidth={1.5} />
        </Pattern>
      </Defs>
      <Rect width="100%" height={HEIGHT} fill="url(#stripes)" />
    </Svg>
  )
}

import { useId } from 'react'
import { colors } from '@/ui/theme'
import { iconPaths, type IconName } from './iconPaths'
import { Circle, Defs, LinearGradient, Path, Stop, Svg } from './svg'

export const DISC_SIZE = 96

/** The icon of an empty or failed view, with the same light effect as the app's pictures. */
export function TintDisc({ icon }: { icon: IconName }) {
  // Browsers look up the gradient's id in the whole page, where a hidden screen may have the same one.
  const light = useId()
  return (
    <Svg width={DISC_SIZE} height={DISC_SIZE} viewBox="0 0 96 96" aria-hidden>
      <Defs>
        <LinearGradient id={light} x1="0" y1="0" x2="0" y2="1">
          <Stop offset="0.4" stopColor={colors.surface} stopOpacity="0.5" />
          <Stop offset="1" stopColor={colors.surface} stopOpacity="0" />
        </LinearGradient>
      </Defs>
      <Circle cx="48" cy="48" r="48" fill={colors.tint} />
      <Path d={beams} fill={`url(#${light})`} />
      <Path
        d={iconPaths[icon]}
        transform="translate(25 25) scale(1.917)"
        stroke={colors.brown}
        strokeWidth={1.1}
        strokeLinecap="round"
        strokeLinejoin="round"
        fill="none"
      />
    </Svg>
  )
}

/** Two slanted beams, cut off at the edge of the disc. */
const beams =
  'M16 12.3A48 48 0 0 1 37.9 1.1l39.9 84.6a48 48 0 0 1-22.6 9.8zM48.6 0a48 48 0 0 1 15.7 2.9l28.9 61.2a48 48 0 0 1-7.8 14z'

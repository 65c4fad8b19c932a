import type { ColorValue } from 'react-native'
import { colors } from '@/ui/theme'
import { iconPaths, type IconName } from './iconPaths'
import { Path, Svg } from './svg'

type IconProps = {
  name: IconName
  size?: number
  color?: ColorValue
  /** Only for an active icon. */
  fill?: ColorValue
  lineWidth?: number
}

/** At the end of a row that opens a page. */
export const RowArrow = () => (
  <Icon name="chevronRight" size={18} color={colors.goldText} lineWidth={1.8} />
)

/** Otherwise browsers would shrink the icon beside a long text. */
const keepsSize = { flexShrink: 0 }

/** A line drawing, hidden from screen readers: the text or the control beside it says what it means. */
export function Icon({ name, size = 24, color = colors.ink, fill, lineWidth = 1.5 }: IconProps) {
  return (
    <Svg width={size} height={size} viewBox="0 0 24 24" aria-hidden style={keepsSize}>
      <Path
        d={iconPaths[name]}
        stroke={color}
        strokeWidth={lineWidth}
        strokeLinecap="round"
        strokeLinejoin="round"
        fill={fill ?? 'none'}
      />
    </Svg>
  )
}

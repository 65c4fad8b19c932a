import { Daylight } from '@/ui/display/Daylight'
import { colors } from '@/ui/theme'

/** The golden background of a whole page, with a light effect. */
export const GoldenGround = () => (
  <Daylight
    beams="M56 0h94l258 726h-94zM196 0h42l258 726h-42z"
    height={844}
    opacity={[0.2, 0]}
    side="xMid"
    style={{ backgroundColor: colors.gold }}
  />
)

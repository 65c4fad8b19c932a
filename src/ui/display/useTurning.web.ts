import type { ViewStyle } from 'react-native'
import type * as Phone from './useTurning'

const rotate = (angle: string) => ({ transform: [{ rotate: angle }] })

/** The browser turns it by itself. Angle by angle from here, it would take the frames of a list. */
export const useTurning: typeof Phone.useTurning = duration =>
  ({
    animationKeyframes: [{ '0%': rotate('0deg'), '100%': rotate('360deg') }],
    animationDuration: `${duration}ms`,
    animationTimingFunction: 'linear',
    animationIterationCount: 'infinite',
  }) as ViewStyle

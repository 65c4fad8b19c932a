import type { ViewStyle } from 'react-native'
import type * as Phone from './useTurning'

const rotate = (angle: string) => ({ transform: [{ rotate: angle }] })

/** A CSS animation: setting each angle from JavaScript would slow down a list that loads at the same time. */
export const useTurning: typeof Phone.useTurning = duration =>
  ({
    animationKeyframes: [{ '0%': rotate('0deg'), '100%': rotate('360deg') }],
    animationDuration: `${duration}ms`,
    animationTimingFunction: 'linear',
    animationIterationCount: 'infinite',
  }) as ViewStyle

import type * as Phone from './svg'

// Browsers have these elements themselves; the library for phones would be a large part of a page's code.
export const Circle = 'circle' as unknown as typeof Phone.Circle
export const Defs = 'defs' as unknown as typeof Phone.Defs
export const LinearGradient = 'linearGradient' as unknown as typeof Phone.LinearGradient
export const Mask = 'mask' as unknown as typeof Phone.Mask
export const Path = 'path' as unknown as typeof Phone.Path
export const Pattern = 'pattern' as unknown as typeof Phone.Pattern
export const Rect = 'rect' as unknown as typeof Phone.Rect
export const Stop = 'stop' as unknown as typeof Phone.Stop
export const Svg = 'svg' as unknown as typeof Phone.Svg

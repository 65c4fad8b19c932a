import type * as Phone from './touchTarget'

/** The page's own styles widen the target of what bears it. */
const mark = { dataSet: { touch: '' } }

export const useTouchTarget: typeof Phone.useTouchTarget = ({ onLayout }) => ({
  onLayout,
  ...mark,
})

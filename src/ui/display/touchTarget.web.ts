import type * as Phone from './touchTarget'

/** The page's style sheet enlarges the touch area of elements with this mark. */
const mark = { dataSet: { touch: '' } }

export const useTouchTarget: typeof Phone.useTouchTarget = ({ onLayout }) => ({
  onLayout,
  ...mark,
})

import type { View } from 'react-native'

type WheelTurn = {
  pageX: number
  pageY: number
  /** By which what lies under the mouse should grow. */
  ratio: number
}

/** Makes a function that listens to the mouse's wheel over a view, which phones don't have. */
export const createWheelListener: (
  onTurn: (turn: WheelTurn) => void,
) => (view: View | null) => void = () => () => undefined

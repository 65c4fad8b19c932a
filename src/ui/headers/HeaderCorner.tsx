import type { ReactNode } from 'react'
import type { ViewStyle } from 'react-native'

type HeaderCornerProps = {
  /** With a width, the corner keeps its room while it is empty, so that nothing beside it moves. */
  style?: Pick<ViewStyle, 'width' | 'marginRight'>
}

/** A place in the header for a control of the page below, used only in browsers. */
export const HeaderCorner = (_props: HeaderCornerProps): ReactNode => null

/** A page whose header has such a corner. */
export const HeaderCornerScope = ({ children }: { children?: ReactNode }) => children

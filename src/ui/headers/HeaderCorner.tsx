import type { ReactNode } from 'react'
import type { ViewStyle } from 'react-native'

type HeaderCornerProps = {
  /** With a width, its room stays free while nothing stands there, and no neighbour has to move. */
  style?: Pick<ViewStyle, 'width' | 'marginRight'>
}

/** Where a header has room for a control of the page under it. Phones have none to put there. */
export const HeaderCorner = (_props: HeaderCornerProps): ReactNode => null

/** A page whose header has such a corner. */
export const HeaderCornerScope = ({ children }: { children?: ReactNode }) => children

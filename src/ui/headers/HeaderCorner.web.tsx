import { createContext, type CSSProperties, type ReactNode, useContext, useState } from 'react'
import { createPortal } from 'react-dom'
import type * as Phone from './HeaderCorner'

type Place = Element | null

const Corner = createContext<[Place, (place: Place) => void]>([null, () => undefined])

export const HeaderCorner: typeof Phone.HeaderCorner = ({ style }) => {
  const [, setPlace] = useContext(Corner)
  const look = style ? { ...style, marginLeft: 'auto' } : { display: 'contents' }
  return <div ref={setPlace} style={look as CSSProperties} />
}

export const HeaderCornerScope: typeof Phone.HeaderCornerScope = ({ children }) => (
  <Corner value={useState<Place>(null)}>{children}</Corner>
)

/** Shows its children in the header of the page. */
export function InHeaderCorner({ children }: { children: ReactNode }) {
  const [place] = useContext(Corner)
  return place && createPortal(children, place)
}

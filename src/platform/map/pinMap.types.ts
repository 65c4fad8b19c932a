import type { ReactElement, Ref } from 'react'

type MapPlace = { latitude: number; longitude: number }

/** What a map shows: its middle, and how many degrees from edge to edge. */
export type MapRegion = MapPlace & { latitudeDelta: number; longitudeDelta: number }

export type MapPin = MapPlace & {
  id: number
  /** What screen readers call it. */
  label: string
  /** Its foot stands on the place. */
  picture: ReactElement
  /** The bubble over a pin that was tapped. */
  callout: {
    content: ReactElement
    onPress?: () => void
    /**
     * A round button on the upper right corner. Android draws a bubble as one picture: there, a tap
     * anywhere on it is one on this button.
     */
    corner: { label: string; picture: ReactElement; onPress: () => void }
  }
}

export type PinMapHandle = { openCallout: (id: number) => void }

export type PinMapProps = {
  ref?: Ref<PinMapHandle>
  /** The map moves there whenever it becomes another one. */
  region: MapRegion
  pins: readonly MapPin[]
  /** What screen readers call the two buttons that a browser's map has. */
  zoomLabels: { in: string; out: string }
  onPinPress: (id: number) => void
  /** The map is there, and can open callouts. */
  onReady: () => void
}

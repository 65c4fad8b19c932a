import type { ReactElement, Ref } from 'react'

type MapPlace = { latitude: number; longitude: number }

/** The visible part of a map: its centre, and its size in degrees. */
export type MapRegion = MapPlace & { latitudeDelta: number; longitudeDelta: number }

export type MapPin = MapPlace & {
  id: number
  /** What screen readers call it. */
  label: string
  /** The middle of its bottom edge is the place. */
  picture: ReactElement
  /** The bubble over a tapped pin. */
  callout: {
    content: ReactElement
    onPress?: () => void
    /** A round button on the corner. On Android, a tap anywhere on the bubble counts as one on it. */
    corner: { label: string; picture: ReactElement; onPress: () => void }
  }
}

export type PinMapHandle = { openCallout: (id: number) => void }

export type PinMapProps = {
  ref?: Ref<PinMapHandle>
  /** The map moves there whenever this changes. */
  region: MapRegion
  pins: readonly MapPin[]
  /** What screen readers call the zoom buttons, which only browsers show. */
  zoomLabels: { in: string; out: string }
  onPinPress: (id: number) => void
  /** Called when the map is ready to open callouts. */
  onReady: () => void
}

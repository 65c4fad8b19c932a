import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { stopwatch } from '@/core/stopwatch'

/** In milliseconds. An earlier tap was meant for what is covered now, or for what is still rising. */
const TAP_GUARD = 350

/** Fills the space around a sheet, a menu or a box, and is created with it. A tap here closes it. */
export function Backdrop({ onClose }: { onClose: () => void }) {
  const [sinceOpened] = useState(stopwatch)
  return (
    <View
      style={StyleSheet.absoluteFill}
      onStartShouldSetResponder={() => sinceOpened() > TAP_GUARD}
      onResponderRelease={onClose}
    />
  )
}

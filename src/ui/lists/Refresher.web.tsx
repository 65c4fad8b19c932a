import { cloneElement, type ReactElement, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { controlLabel } from '@/ui/controlLabels'
import { Icon } from '@/ui/display/Icon'
import { Spinner } from '@/ui/display/Spinner'
import { Touchable } from '@/ui/display/Touchable'
import { colors } from '@/ui/theme'
import type { RefresherProps } from './Refresher'

type Scroller = ReactElement<{ children: ReactNode }>

export const isRefresherInRoom = true

const MIN_ROOM = 40

/** Nobody pulls a page in a browser: there a button stands in the gap that the pull opens on phones. */
export function Refresher({ refreshing, onRefresh, room = 0, ...given }: RefresherProps) {
  // The scrolling view hands itself down to be drawn, with its content inside.
  const { children: scroller } = given as { children: Scroller }
  return cloneElement(
    scroller,
    {},
    <View style={[styles.gap, { height: Math.max(room, MIN_ROOM) }]}>
      {refreshing ? (
        <Spinner size={20} />
      ) : (
        <Touchable
          label={controlLabel('refresh')}
          onPress={onRefresh}
          hitSlop={8}
          style={styles.button}
        >
          <Icon name="refresh" size={20} color={colors.quiet} />
        </Touchable>
      )}
    </View>,
    scroller.props.children,
  )
}

const styles = StyleSheet.create({
  gap: { alignItems: 'center', justifyContent: 'center' },
  button: { paddingHorizontal: 24, paddingVertical: 6, borderRadius: 16 },
})

import { RefreshControl, type RefreshControlProps } from 'react-native'
import { colors } from '@/ui/theme'

export type RefresherProps = Pick<RefreshControlProps, 'refreshing' | 'onRefresh'> & {
  /** What is free over the rows. */
  room?: number
}

/** Whether it fills that room, and more if it has to. */
export const isRefresherInRoom = false

/** Brings a list or a page up to date when it is pulled down; give it to them as `refreshControl`. */
export function Refresher({ room: _room, ...props }: RefresherProps) {
  // The scrolling view hands down more than the type says, such as itself.
  return <RefreshControl tintColor={colors.deepGold} colors={[colors.deepGold]} {...props} />
}

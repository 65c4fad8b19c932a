import { RefreshControl, type RefreshControlProps } from 'react-native'
import { colors } from '@/ui/theme'

export type RefresherProps = Pick<RefreshControlProps, 'refreshing' | 'onRefresh'>

/** Whether refreshing is a button in the page's header instead of a pull. */
export const isRefresherButton = false

/** Refreshes a list or a page when it is pulled down; pass it as `refreshControl`. */
export function Refresher(props: RefresherProps) {
  // The scroll view passes more props than the type says.
  return <RefreshControl tintColor={colors.deepGold} colors={[colors.deepGold]} {...props} />
}

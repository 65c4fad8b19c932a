import { RefreshControl, type RefreshControlProps } from 'react-native'
import { colors } from '@/ui/theme'

export type RefresherProps = Pick<RefreshControlProps, 'refreshing' | 'onRefresh'>

/** Whether it is a button in the page's header, and no pull. */
export const isRefresherButton = false

/** Brings a list or a page up to date when it is pulled down; give it to them as `refreshControl`. */
export function Refresher(props: RefresherProps) {
  // The scrolling view hands down more than the type says, such as itself.
  return <RefreshControl tintColor={colors.deepGold} colors={[colors.deepGold]} {...props} />
}

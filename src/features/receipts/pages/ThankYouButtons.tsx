import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { useAppSelector } from '@/core/state'
import { Spinner } from '@/ui/display/Spinner'

/** The buttons of the page with thanks, shown when the form below is ready for the next receipt. */
export function ThankYouButtons({ children }: { children: ReactNode }) {
  const isLoading = useAppSelector(state => state.memberShopListInfo.isLoading)
  if (!isLoading) return children
  return (
    <View style={styles.loading}>
      <Spinner />
    </View>
  )
}

const styles = StyleSheet.create({ loading: { alignItems: 'center', paddingVertical: 20 } })

import type { ComponentProps } from 'react'
import { StyleSheet } from 'react-native'
import { LoadedList } from '@/ui/lists/LoadedList'
import { colors } from '@/ui/theme'

export const OfferColumns = <Offer extends { id: number }>(
  props: ComponentProps<typeof LoadedList<Offer>>,
) => (
  <LoadedList
    headRoom={20}
    keyExtractor={({ id }) => String(id)}
    numColumns={2}
    columnWrapperStyle={styles.row}
    style={styles.list}
    contentContainerStyle={styles.content}
    {...props}
  />
)

const styles = StyleSheet.create({
  list: { backgroundColor: colors.ground },
  row: { gap: 20 },
  content: { paddingHorizontal: 20 },
})

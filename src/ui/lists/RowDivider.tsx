import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { colors } from '@/ui/theme'

/** Between the rows of a list: `ItemSeparatorComponent={RowDivider}`. */
export const RowDivider = memo(function RowDivider() {
  return <View style={styles.line} />
})

const styles = StyleSheet.create({
  line: { height: 1, marginHorizontal: 16, backgroundColor: colors.line },
})

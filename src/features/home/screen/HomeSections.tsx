import { StyleSheet, View } from 'react-native'

/** What lies below the first view. */
export function HomeSections() {
  return (
    <>
      {/* The blank that ends the page lets its last lines come out from under the tab bar. */}
      <View style={styles.end} />
    </>
  )
}

const styles = StyleSheet.create({ end: { height: 136 } })

import { ScrollView, StyleSheet, View } from 'react-native'
import { useAppSelector } from '@/core/state'
import { colors } from '@/ui/theme'
import { HomeMallPicker } from './HomeMallPicker'
import { HomeSections } from './HomeSections'
import { ProvisionalLinks } from './ProvisionalLinks'

/** What is on in one mall. */
export function MallPage() {
  const selectedMall = useAppSelector(state => state.details.selectedMall)
  return (
    <>
      <HomeMallPicker />
      <View style={styles.page}>
        {/* Another mall begins at the top. */}
        <ScrollView key={selectedMall}>
          <ProvisionalLinks />
          <HomeSections />
        </ScrollView>
      </View>
    </>
  )
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.ground } })

import { ScrollView, StyleSheet, View } from 'react-native'
import { colors } from '@/ui/theme'
import { HomeCover } from './HomeCover'
import { HomeSections } from './HomeSections'
import { MemberBar } from './MemberBar'
import { ProvisionalLinks } from './ProvisionalLinks'

/** The member, the choice of a mall, and what is on in the favourite malls. */
export function AllMallsPage() {
  return (
    <View style={styles.page}>
      <ScrollView>
        <HomeCover />
        <ProvisionalLinks />
        <HomeSections />
      </ScrollView>
      <MemberBar />
    </View>
  )
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.ground } })

import { StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import type { PointsTransaction } from '@/core/member/memberReplies'
import { AppText } from '@/ui/display/AppText'
import { mapPieces } from '@/ui/pieces'
import { colors } from '@/ui/theme'
import { PointActivityItem } from './PointActivityItem'

/** The service's format for dates can be compared as text. */
const compareDates = (a: PointsTransaction, b: PointsTransaction) =>
  Number(a.createDate < b.createDate) - Number(a.createDate > b.createDate)

export function PointActivityHistoryList({ activities }: { activities: PointsTransaction[] }) {
  return (
    <>
      <View style={styles.head}>
        <AppText look="sectionTitle" role="heading">
          {i18n.t('txt_point_activities_history')}
        </AppText>
      </View>
      {mapPieces([...activities].sort(compareDates), (activity, index) => (
        <View
          key={activity.bonusPointsTransactionId || index}
          style={[styles.item, index > 0 && styles.line]}
        >
          <PointActivityItem activity={activity} />
        </View>
      ))}
    </>
  )
}

const styles = StyleSheet.create({
  head: {
    minHeight: 70,
    justifyContent: 'flex-end',
    paddingHorizontal: 20,
    paddingTop: 24,
    paddingBottom: 12,
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderTopColor: colors.line,
    borderBottomColor: colors.gold,
    backgroundColor: colors.ground,
  },
  item: { marginHorizontal: 20 },
  line: { borderTopWidth: 1, borderTopColor: colors.line },
})

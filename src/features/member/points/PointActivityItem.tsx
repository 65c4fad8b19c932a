import { StyleSheet, View } from 'react-native'
import { getMallNameByMallId } from '@/core/database/mallName'
import type { PointsTransaction } from '@/core/member/memberReplies'
import { AppText } from '@/ui/display/AppText'
import { PlaceLine } from '@/ui/display/ListRow'
import { RemotePicture } from '@/ui/pictures/RemotePicture'
import {
  addedColor,
  deductedColor,
  getActivityTitle,
  getColorAndLabelForDate,
} from './pointActivity'
import { PointsAmount } from './PointsAmount'

export function PointActivityItem({ activity }: { activity: PointsTransaction }) {
  const { points, mallId, mallLogoUrl } = activity
  const date = getColorAndLabelForDate(activity)
  const title = getActivityTitle(activity)
  const isAdded = points > 0
  return (
    <View style={styles.row}>
      <RemotePicture uri={mallId > 0 ? mallLogoUrl : null} style={styles.logo} />
      <View style={styles.texts}>
        {date && (
          <AppText look="caption" style={{ color: date.color }}>
            {date.label}
          </AppText>
        )}
        {title !== '' && <AppText look="rowTitle">{title}</AppText>}
        <PlaceLine text={getMallNameByMallId(mallId)} />
      </View>
      <PointsAmount
        amount={isAdded ? `+${points}` : String(points)}
        color={isAdded ? addedColor : deductedColor}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  row: {
    minHeight: 85,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    paddingVertical: 12,
  },
  logo: { width: 48, height: 48, borderRadius: 24 },
  texts: { flex: 1, gap: 3 },
})

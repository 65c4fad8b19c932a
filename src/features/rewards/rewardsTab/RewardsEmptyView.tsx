import { StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { EmptyView } from '@/ui/display/EmptyView'
import { useFootInset } from '@/ui/display/useFootInset'
import { rewardImages } from '@/ui/rewardImages'
import { colors } from '@/ui/theme'

type RewardsEmptyViewProps = { emptyText?: string }

export function RewardsEmptyView({
  emptyText = i18n.t('txt_no_record_found'),
}: RewardsEmptyViewProps) {
  const paddingBottom = useFootInset()
  return (
    <View style={[styles.ground, { paddingBottom }]}>
      <EmptyView image={rewardImages.IMG_REWARD_ICON} text={emptyText} />
    </View>
  )
}

const styles = StyleSheet.create({ ground: { flex: 1, backgroundColor: colors.ground } })

import { StyleSheet } from 'react-native'
import { useScreenWidth } from '@/core/screen'
import { Touchable } from '@/ui/display/Touchable'
import { colors, radii } from '@/ui/theme'
import { RewardImage } from '../cards/RewardImage'
import type { FeatureItem } from '../featured/featureItems'

type FeatureRewardThumbnailProps = { item: FeatureItem; onItemPress: (item: FeatureItem) => void }

export function FeatureRewardThumbnail({ item, onItemPress }: FeatureRewardThumbnailProps) {
  const side = (useScreenWidth() - 60) / 2 - 3
  return (
    <Touchable label={item.name} onPress={() => onItemPress(item)} style={styles.tile}>
      <RewardImage image={item.image} sizeStyle={[styles.picture, { width: side, height: side }]} />
    </Touchable>
  )
}

const styles = StyleSheet.create({
  tile: { borderRadius: radii.picture },
  picture: { borderWidth: 1, borderColor: colors.line },
})

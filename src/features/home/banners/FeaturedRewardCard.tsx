import { useScreenWidth } from '@/core/screen'
import type { CatalogueObject } from '@/features/rewards/rewardUtil/createRewardObjs'
import { PictureTile } from '@/ui/cards/PictureTile'

type FeaturedRewardCardProps = {
  item: CatalogueObject
  /** Called before the card leads to the reward. */
  onItemPress?: (item: CatalogueObject) => void
}

/** A reward, or an event of the programme, that the home page recommends. */
export function FeaturedRewardCard({ item, onItemPress }: FeaturedRewardCardProps) {
  const width = (useScreenWidth() - 66) * 0.75
  return (
    <PictureTile
      isOnSheet
      ratio={1.76}
      picture={item.image}
      title={('rewardId' in item ? item.title : item.name) ?? ''}
      titleLines={2}
      onPress={() => onItemPress?.(item)}
      style={{ width }}
    />
  )
}

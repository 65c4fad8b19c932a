import type { Shop } from '@/core/database/records'
import { PictureTile } from '@/ui/cards/PictureTile'
import { DiningHelpers } from '../texts/diningHelpers'

type NewShopCardProps = {
  item: Shop
  /** Else the card finds the mall's name itself. */
  selectedMallName?: string
  onItemPress: (shop: Shop) => void
  onToggleBookmark: (shop: Shop) => void
}

/** A shop or restaurant that is new in its mall. */
export function NewShopCard({ item, onItemPress, onToggleBookmark }: NewShopCardProps) {
  return (
    <PictureTile
      picture={item.shop_logo}
      title={DiningHelpers.getItemValueByLanguage(item.shop_name)}
      isBookmarked={item.isbookmark === true}
      onBookmark={() => onToggleBookmark(item)}
      onPress={() => onItemPress(item)}
    />
  )
}

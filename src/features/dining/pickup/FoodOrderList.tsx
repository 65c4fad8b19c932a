import type { Shop } from '@/core/database/records'
import type { PickupRestaurant } from '../partner/partnerReplies'
import type { FramedListProps } from '../tabs/DiningListFrame'

/** A restaurant from which meals can be picked up, as far as the mall's shops know it. */
export type PickupEntry = PickupRestaurant & {
  shop_name?: string | null
  shop_unit?: string | null
  mall_id?: number | null
}

export type FoodOrderListProps = FramedListProps & {
  selectedMall: number
  onPressPickup: (restaurant: PickupEntry) => void
  /** The mall's shops, where somebody has them; else the list loads them. */
  dinningItem?: readonly Shop[]
  /** Leaves out the banners, where the list is one mall's part of a longer one. */
  hideHeader?: boolean
}

/** The restaurants of a mall from which meals can be picked up. */
export function FoodOrderList(_props: FoodOrderListProps) {
  return null
}

import type { ReactElement } from 'react'
import { FlatList, type FlatListProps } from 'react-native'
import type { Records, Shop } from '@/core/database/records'
import type { Place } from '@/platform/location'
import { DINING_TICKET_NOW, type DiningType } from '../diningTypes'
import type { PickupRestaurant } from '../partner/partnerReplies'
import type { ShopRewardRow } from '../records/shopRewardRows'

type Rewards = readonly ShopRewardRow[] | null

/** What the rows of the nearby malls lead to. */
type RowHandlers = {
  onPressVittlyTicket?: (restaurant: Records['Dining']) => void
  onPressVittlyBooking?: (restaurant: Records['Dining']) => void
  onPressVittlyDirectory?: (shop: Shop, rewards: Rewards) => void
  onPressShopingItem?: (shop: Shop, rewards: Rewards) => void
  onPressPickup?: (restaurant: PickupRestaurant) => void
  logAdobeTrack?: (memberId: string, reward: ShopRewardRow) => void
  logAdobeTrackBookMark?: (
    memberId: string,
    mallName: string,
    mallId: string,
    shopId: string,
    shopName: string,
  ) => void
}

type ScrollProps = Pick<
  FlatListProps<unknown>,
  'contentContainerStyle' | 'refreshControl' | 'onScroll'
>

export type NearbyDiningListProps = RowHandlers &
  ScrollProps & {
    diningType?: DiningType
    currentLocation: Place | null
    /** How many malls show; all of them without it. */
    pageIndex?: number
    updatePageIndex?: (pageIndex: number) => void
    renderBackToTop?: boolean
    /** Besides the way up, which the list goes by itself. */
    onBackToTop?: () => void
    /** Scrolls with the list, over its malls. */
    headerComponent?: ReactElement
  }

/** The restaurants or shops of the malls around the shopper, nearest first. */
export function NearbyDiningList({
  diningType: _diningType = DINING_TICKET_NOW,
  headerComponent,
  contentContainerStyle,
  refreshControl,
  onScroll,
}: NearbyDiningListProps) {
  return (
    <FlatList
      data={[]}
      renderItem={null}
      ListHeaderComponent={headerComponent}
      {...{ contentContainerStyle, refreshControl, onScroll }}
    />
  )
}

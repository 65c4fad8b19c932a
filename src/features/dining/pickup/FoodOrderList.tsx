import { Fragment, useMemo } from 'react'
import { type ImageSourcePropType, StyleSheet, View } from 'react-native'
import type { Shop } from '@/core/database/records'
import { i18n } from '@/core/language/i18n'
import { useAppSelector } from '@/core/state'
import { useSteady } from '@/core/useSteady'
import { shopsOfMall } from '@/features/malls/records/shopStore'
import { ListSpinner } from '@/ui/display/Spinner'
import { TryAgain } from '@/ui/display/TryAgain'
import { LoadedList } from '@/ui/lists/LoadedList'
import { RowDivider } from '@/ui/lists/RowDivider'
import { Picture } from '@/ui/pictures/Picture'
import { mapPieces } from '@/ui/pieces'
import type { DINING_PICKUP } from '../diningTypes'
import { DiningNoRecord } from '../lists/DiningNoRecord'
import { emitRefresh } from '../refreshEvents'
import type { FramedListProps } from '../tabs/DiningListFrame'
import { HotelBanner } from './HotelBanner'
import { findPickupEntries, type PickupEntry } from './pickupEntries'
import { PickupItem } from './PickupItem'
import { usePickupLoad } from './usePickupLoad'

type FoodOrderListProps = Omit<FramedListProps, 'headerComponent'> & {
  diningType: typeof DINING_PICKUP
  selectedMall: number
  onPressPickup: (restaurant: PickupEntry) => void
  /** The mall's shops; if not given, the list loads them. */
  dinningItem?: readonly Shop[]
  /** For one mall's part of a longer list, which does the scrolling. */
  hideHeader?: boolean
}

export function FoodOrderList({
  diningType: _diningType,
  selectedMall,
  onPressPickup,
  dinningItem,
  hideHeader = false,
  refreshControl,
  ...scrolling
}: FoodOrderListProps) {
  const { searchKeyword, pickupDatas } = useAppSelector(state => state.dining)
  const open = useSteady(onPressPickup)
  const { isLoading, hasFailed, reload } = usePickupLoad(selectedMall, !dinningItem)
  const restaurants = pickupDatas[selectedMall] ?? noRestaurants
  // Read from the phone, because a search in another tab may have narrowed the directories in the slice.
  const shops = dinningItem ?? shopsOfMall(selectedMall)
  const entries = useMemo(
    () => (isLoading ? noRestaurants : findPickupEntries(restaurants, shops, searchKeyword)),
    [isLoading, restaurants, shops, searchKeyword],
  )

  function retry() {
    reload()
    emitRefresh('MyOrdersRefreshEvent')
  }

  // If only the search has no result, the list stays empty without a text.
  const emptyView = restaurants.length === 0 ? <DiningNoRecord /> : <View />
  if (hideHeader) {
    if (isLoading) return <ListSpinner />
    if (hasFailed) return <TryAgain onRetry={retry} />
    if (entries.length === 0) return emptyView
    return mapPieces(entries, (entry, index) => (
      <Fragment key={entry.shopId}>
        {index > 0 && <RowDivider />}
        <PickupItem item={entry} onPressPickupItem={open} />
      </Fragment>
    ))
  }
  return (
    <LoadedList
      {...scrolling}
      data={entries}
      isLoading={isLoading}
      error={hasFailed}
      onRefresh={retry}
      refreshControl={refreshControl ?? null}
      renderItem={({ item }) => <PickupItem item={item} onPressPickupItem={open} />}
      keyExtractor={({ shopId }) => shopId}
      ItemSeparatorComponent={RowDivider}
      ListHeaderComponent={<PickupBanners />}
      ListEmptyComponent={emptyView}
    />
  )
}

const noRestaurants: PickupEntry[] = []

const pictures = {
  en: require('@/assets/images/food_order_banner_eng.png') as ImageSourcePropType,
  tc: require('@/assets/images/food_order_banner_tch.png') as ImageSourcePropType,
  sc: require('@/assets/images/food_order_banner_sch.png') as ImageSourcePropType,
}

export const PickupBanners = () => (
  <View style={styles.banners}>
    <Picture source={pictures[i18n.locale]} alt={i18n.t('txt_tab_pickup')} style={styles.banner} />
    <HotelBanner page="pickup" />
  </View>
)

const styles = StyleSheet.create({
  banners: { gap: 10, paddingBottom: 10 },
  banner: { width: '100%', height: 'auto', aspectRatio: 390 / 76 },
})

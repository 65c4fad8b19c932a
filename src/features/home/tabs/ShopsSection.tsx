import { StyleSheet, View, type ListRenderItem } from 'react-native'
import type { Shop } from '@/core/database/records'
import { trackVisitClick } from '@/core/reports/visitTracking'
import { HomeSectionMore } from '@/features/home/cards/HomeSectionMore'
import { getInfoByLanguageData } from '@/features/malls/records/jsonTexts'
import { shopStore } from '@/features/malls/records/shopStore'
import { OfferRowCard } from '@/features/offers/mallOffers/OfferRowCard'
import { HomeSectionTitle } from '@/ui/display/HomeSectionTitle'
import { HorizontalList } from '@/ui/display/HorizontalList'
import { mapPieces } from '@/ui/pieces'
import { FeedSection, getFiveItems, type SectionProps } from './FeedSection'
import { isRestaurant, openShop } from './openShop'
import { StripCard } from './StripCard'
import { trackSectionTap } from './trackSectionTap'

const renderShop: ListRenderItem<Shop> = ({ item }) => (
  <StripCard
    picture={item.shop_front}
    title={getInfoByLanguageData(item.shop_name)}
    mallId={item.mall_id}
    onPress={() => openShop(item)}
  />
)

export function ShopsSection(props: SectionProps<Shop>) {
  return (
    <FeedSection {...props}>
      {all => {
        const restaurants = all.filter(isRestaurant)
        const shops = all.filter(shop => !isRestaurant(shop))
        return (
          <View style={styles.groups}>
            {shops.length > 0 && <NewShops shops={getFiveItems(shops)} />}
            {restaurants.length > 0 && <NewRestaurants restaurants={getFiveItems(restaurants)} />}
          </View>
        )
      }}
    </FeedSection>
  )
}

function NewShops({ shops }: { shops: readonly Shop[] }) {
  return (
    <View>
      <HomeSectionTitle
        title="txt_new_shops"
        gotoRoute="DirectoryMainScreen"
        routeParams={{ tabIndex: 1 }}
        onPress={() => trackSectionTap('shops_more', 'shop_more')}
      />
      <HorizontalList data={shops} renderItem={renderShop} />
    </View>
  )
}

function NewRestaurants({ restaurants }: { restaurants: readonly Shop[] }) {
  const trackMore = () =>
    void trackVisitClick('HOME_restaurantsmore', { 'action.event': 'HOME_restaurant_more' })
  return (
    <HomeSectionMore
      gotoRoute="DirectoryMainScreen"
      routeParams={{ tabIndex: 0 }}
      logAdobeTrack={trackMore}
    >
      <HomeSectionTitle title="txt_new_eat_drink" />
      {mapPieces(restaurants, restaurant => (
        <OfferRowCard
          key={restaurant.id}
          item={restaurant}
          desc={shopStore.getShopCategoryNameById(restaurant.display_main_cat)}
          onItemPress={openShop}
        />
      ))}
    </HomeSectionMore>
  )
}

const styles = StyleSheet.create({ groups: { gap: 20 } })

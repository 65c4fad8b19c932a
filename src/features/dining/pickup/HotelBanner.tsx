import { Image, type ImageSourcePropType, StyleSheet } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { NavigationService } from '@/core/navigation'
import { urls } from '@/core/requests/urls'
import { controlLabel } from '@/ui/controlLabels'
import { Touchable } from '@/ui/display/Touchable'
import { radii } from '@/ui/theme'
import { getHotelPage, type HotelPage } from './hotelPages'

const pictures = {
  booking: {
    en: require('@/assets/images/hotel_booking_en.png') as ImageSourcePropType,
    tc: require('@/assets/images/hotel_booking_tc.png') as ImageSourcePropType,
    sc: require('@/assets/images/hotel_booking_sc.png') as ImageSourcePropType,
  },
  pickup: {
    en: require('@/assets/images/hotel_self_pickup_en.png') as ImageSourcePropType,
    tc: require('@/assets/images/hotel_self_pickup_tc.png') as ImageSourcePropType,
    sc: require('@/assets/images/hotel_self_pickup_sc.png') as ImageSourcePropType,
  },
}

export function HotelBanner({ page }: { page: HotelPage }) {
  if (urls.hotelsUrl === '') return null
  return (
    <Touchable
      label={controlLabel(page === 'booking' ? 'hotelBooking' : 'hotelPickup')}
      onPress={() => NavigationService.open('Browser', getHotelPage(page))}
      style={styles.banner}
    >
      <Image source={pictures[page][i18n.locale]} resizeMode="contain" style={styles.picture} />
    </Touchable>
  )
}

const styles = StyleSheet.create({
  banner: { marginHorizontal: 10, borderRadius: radii.card },
  picture: { width: '100%', height: 'auto', aspectRatio: 370 / 120 },
})

import { type Ref } from 'react'
import { StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { getInfoByLanguageObj } from '@/core/language/i18nHelpers'
import type { ParkedCar } from '@/features/parking/rules/parkingInfo'
import { AppText } from '@/ui/display/AppText'
import { commonImages } from '@/ui/images'
import { ImageCarousel, type ImageCarouselHandle } from '@/ui/pictures/ImageCarousel'
import { DarkPictureGround, PictureGround } from '@/ui/pictures/PictureGround'
import { centredText, colors } from '@/ui/theme'
import { CarPlateBadge } from './CarPlateBadge'
import { emptyCarPark } from './emptyCarPark'
import { SmallButton } from './SmallButton'

type CarInfoCarouselProps = {
  cars: readonly ParkedCar[]
  /** Adds a slide that offers to register another plate. */
  canAddCar: boolean
  firstIndex: number
  onSnapToItem: (index: number) => void
  onAddCar: () => void
  ref?: Ref<ImageCarouselHandle>
}

const HEIGHT = 262
/** The height of everything else that must stay visible, even if a browser enlarges its text. */
const REST_OF_PAGE = 415

function useItemStyle(): ViewStyle {
  const { height: screenHeight } = useWindowDimensions()
  const height = Math.min(HEIGHT, Math.max(HEIGHT / 2, screenHeight - REST_OF_PAGE))
  return { minHeight: height, paddingTop: height / 10 }
}

export function CarInfoCarousel({
  cars,
  canAddCar,
  firstIndex,
  onSnapToItem,
  onAddCar,
  ref,
}: CarInfoCarouselProps) {
  return (
    <DarkPictureGround source={commonImages.IMG_PARKING}>
      <ImageCarousel
        ref={ref}
        data={canAddCar ? [...cars, null] : cars}
        autoplay={false}
        isChoice
        customFirstItemIndex={firstIndex}
        onSnapToItem={onSnapToItem}
        paginationStyle={styles.dots}
        renderItem={({ item }) =>
          item ? <CarInfoCarouselItem car={item} /> : <AddCarItem onPress={onAddCar} />
        }
      />
    </DarkPictureGround>
  )
}

function describeLocation({ mallName, floor, bayNo }: ParkedCar): string {
  const parts = [getInfoByLanguageObj(mallName)]
  if (floor) parts.push(floor)
  if (bayNo) parts.push(bayNo)
  const [comma, stop] = i18n.locale === 'en' ? [', ', '.'] : ['，', '。']
  return i18n.t('txt_car_park_location') + parts.join(comma) + stop
}

function CarInfoCarouselItem({ car }: { car: ParkedCar }) {
  return (
    <View style={[styles.item, useItemStyle()]}>
      <CarPlateBadge carPlate={car.lpn} />
      <AppText look="field" style={styles.location}>
        {describeLocation(car)}
      </AppText>
    </View>
  )
}

function AddCarItem({ onPress }: { onPress: () => void }) {
  return (
    <PictureGround source={emptyCarPark} style={[styles.item, useItemStyle(), styles.addCar]}>
      <AppText look="rowTitle" style={styles.claim}>
        {i18n.t('txt_parking_add_car_claim')}
      </AppText>
      <SmallButton title={i18n.t('txt_parking_add_car_button_label')} onPress={onPress} />
    </PictureGround>
  )
}

const styles = StyleSheet.create({
  item: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 6,
    paddingBottom: 34,
    paddingHorizontal: 24,
  },
  location: {
    ...centredText,
    color: colors.surface,
    // On low screens the picture of the car reaches behind the text.
    textShadowColor: colors.ink,
    textShadowRadius: 4,
  },
  addCar: { justifyContent: 'center', gap: 12, paddingTop: 0, paddingBottom: 24 },
  claim: { ...centredText, color: colors.surface },
  dots: { bottom: 16 },
})

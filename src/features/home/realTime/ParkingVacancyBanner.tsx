import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { getInfoByLanguageObj } from '@/core/language/i18nHelpers'
import { getDisplayVacancySlotsText } from '@/features/parking/vacancies/carParkRow'
import type { CarParkVacancy } from '@/features/parking/vacancies/parkingVacanciesReducer'
import { AppText } from '@/ui/display/AppText'
import { RealTimeCard } from '@/ui/display/Card'
import { commonImages } from '@/ui/images'
import { colors } from '@/ui/theme'
import { StackedCards } from './StackedCards'

type ParkingVacancyBannerProps = {
  /** Only the first one is shown. */
  vacancies: readonly CarParkVacancy[]
  goParking: () => void
}

export function ParkingVacancyBanner({ vacancies, goParking }: ParkingVacancyBannerProps) {
  const [carPark] = vacancies
  if (!carPark) return null
  const { parking_name, carSlotInfo, evChargerSlotInfo } = carPark
  const bays = getDisplayVacancySlotsText(carSlotInfo)
  const chargers = getDisplayVacancySlotsText(evChargerSlotInfo)
  const card = (
    <RealTimeCard
      key="carPark"
      picture={commonImages.IMG_REAL_TIME_BANNER_PARKING}
      color={colors.ink}
      title={getInfoByLanguageObj(parking_name)}
      onPress={goParking}
    >
      <View style={styles.counts}>
        <Count
          picture={commonImages.IMG_ICON_PARK}
          text={bays}
          label={i18n.t('txt_free_bays', { value: bays })}
        />
        {evChargerSlotInfo === undefined ? (
          <Image source={commonImages.IMG_ICON_CHARGE} style={styles.icon} />
        ) : (
          <Count
            picture={commonImages.IMG_ICON_CHARGE}
            text={chargers}
            label={i18n.t('txt_free_chargers', { value: chargers })}
          />
        )}
      </View>
    </RealTimeCard>
  )
  return <StackedCards data={[card]} isOpen={false} />
}

type CountProps = {
  picture: ImageSourcePropType
  text: string
  /** The meaning of the picture, for screen readers. */
  label: string
}

function Count({ picture, text, label }: CountProps) {
  return (
    <View style={styles.count}>
      <Image source={picture} style={styles.icon} />
      <AppText look="groupLabel" role="img" aria-label={label} style={styles.figure}>
        {text}
      </AppText>
    </View>
  )
}

const styles = StyleSheet.create({
  counts: { flexDirection: 'row', gap: 20 },
  count: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  icon: { width: 20, height: 20 },
  figure: { fontSize: 15, lineHeight: 20, color: colors.surface },
})

import type { ImageSourcePropType as Picture } from 'react-native'
import type { LanguageCode } from '@/core/language/languageCodes'

const images: Record<LanguageCode, Picture[]> = {
  en: [
    require('@/assets/images/park_info_1_en.png') as Picture,
    require('@/assets/images/park_info_2_en.png') as Picture,
    require('@/assets/images/park_info_3_en.png') as Picture,
    require('@/assets/images/park_info_4_en.png') as Picture,
  ],
  tc: [
    require('@/assets/images/park_info_1_tc.png') as Picture,
    require('@/assets/images/park_info_2_tc.png') as Picture,
    require('@/assets/images/park_info_3_tc.png') as Picture,
    require('@/assets/images/park_info_4_tc.png') as Picture,
  ],
  sc: [
    require('@/assets/images/park_info_1_sc.png') as Picture,
    require('@/assets/images/park_info_2_sc.png') as Picture,
    require('@/assets/images/park_info_3_sc.png') as Picture,
    require('@/assets/images/park_info_4_sc.png') as Picture,
  ],
}

/** The pictures that introduce member parking. They contain text. */
export const getMemberParkingCarouselImages = (lang: LanguageCode) =>
  images[lang].map(image => ({ image }))

import type { ImageSourcePropType as Picture } from 'react-native'
import type { TextKey } from '@/core/language/i18n'

type Slide = {
  id: number
  words: TextKey[]
  illustration: Picture
  illustration_sc: Picture
  illustration_tc: Picture
}

/** The slides of the tutorial. Their text is part of the pictures, so screen readers need it here. */
export const TUTORIAL_ENTRIES: readonly Slide[] = [
  {
    id: 1,
    words: ['upload_receipt_tutorial_subtitle1'],
    illustration: require('@/assets/images/how_to_use_en_step1.png') as Picture,
    illustration_sc: require('@/assets/images/how_to_use_cn_step1.png') as Picture,
    illustration_tc: require('@/assets/images/how_to_use_zh_step1.png') as Picture,
  },
  {
    id: 2,
    words: ['upload_receipt_tutorial_title2', 'upload_receipt_tutorial_subtitle2'],
    illustration: require('@/assets/images/how_to_use_en_step2.png') as Picture,
    illustration_sc: require('@/assets/images/how_to_use_cn_step2.png') as Picture,
    illustration_tc: require('@/assets/images/how_to_use_zh_step2.png') as Picture,
  },
  {
    id: 3,
    words: ['upload_receipt_tutorial_title3'],
    illustration: require('@/assets/images/how_to_use_en_step3.png') as Picture,
    illustration_sc: require('@/assets/images/how_to_use_cn_step3.png') as Picture,
    illustration_tc: require('@/assets/images/how_to_use_zh_step3.png') as Picture,
  },
  {
    id: 4,
    words: ['upload_receipt_tutorial_title5', 'upload_receipt_tutorial_subtitle5'],
    illustration: require('@/assets/images/how_to_use_en_step4.png') as Picture,
    illustration_sc: require('@/assets/images/how_to_use_cn_step4.png') as Picture,
    illustration_tc: require('@/assets/images/how_to_use_zh_step4.png') as Picture,
  },
]

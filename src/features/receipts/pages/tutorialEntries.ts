import type { ImageSourcePropType as Picture } from 'react-native'

/** The slides of the tutorial, whose pictures hold their words. */
export const TUTORIAL_ENTRIES = [
  {
    id: 1,
    illustration: require('@/assets/images/how_to_use_en_step1.png') as Picture,
    illustration_sc: require('@/assets/images/how_to_use_cn_step1.png') as Picture,
    illustration_tc: require('@/assets/images/how_to_use_zh_step1.png') as Picture,
  },
  {
    id: 2,
    illustration: require('@/assets/images/how_to_use_en_step2.png') as Picture,
    illustration_sc: require('@/assets/images/how_to_use_cn_step2.png') as Picture,
    illustration_tc: require('@/assets/images/how_to_use_zh_step2.png') as Picture,
  },
  {
    id: 3,
    illustration: require('@/assets/images/how_to_use_en_step3.png') as Picture,
    illustration_sc: require('@/assets/images/how_to_use_cn_step3.png') as Picture,
    illustration_tc: require('@/assets/images/how_to_use_zh_step3.png') as Picture,
  },
  {
    id: 4,
    illustration: require('@/assets/images/how_to_use_en_step4.png') as Picture,
    illustration_sc: require('@/assets/images/how_to_use_cn_step4.png') as Picture,
    illustration_tc: require('@/assets/images/how_to_use_zh_step4.png') as Picture,
  },
]

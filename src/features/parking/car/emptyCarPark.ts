import type { ImageSourcePropType as Picture } from 'react-native'

/** A car park at night: dark enough for words. */
export const emptyCarPark = require('@/assets/images/bg_car_info2.png') as Picture

import type { ImageSourcePropType as Picture } from 'react-native'

/** A car park at night, dark enough for text on it. */
export const emptyCarPark = require('@/assets/images/bg_car_info2.png') as Picture

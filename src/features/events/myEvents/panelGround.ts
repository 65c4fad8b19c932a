import type { ImageSourcePropType } from 'react-native'

/** The background of the tickets and of the check-in. */
export const panelGround = require('@/assets/images/bg_scan_to_use.png') as ImageSourcePropType

import type { ImageSourcePropType } from 'react-native'

/** Behind what opens the door of an event. */
export const panelGround = require('@/assets/images/bg_scan_to_use.png') as ImageSourcePropType

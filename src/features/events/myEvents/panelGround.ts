import type { ImageSourcePropType } from 'react-native'

export const panelGround = require('@/assets/images/bg_scan_to_use.png') as ImageSourcePropType

import type { ReactNode } from 'react'
import { View, type StyleProp, type ViewStyle } from 'react-native'
import { Touchable } from '@/ui/display/Touchable'

type CardBodyProps = { onPress?: () => void; style?: StyleProp<ViewStyle>; children: ReactNode }

/** Reacts to taps only if `onPress` is given. */
export function CardBody({ onPress, ...rest }: CardBodyProps) {
  return onPress ? <Touchable onPress={onPress} {...rest} /> : <View {...rest} />
}

import type { ReactNode } from 'react'
import { View, type StyleProp, type ViewStyle } from 'react-native'
import { Touchable } from '@/ui/display/Touchable'

type CardBodyProps = { onPress?: () => void; style?: StyleProp<ViewStyle>; children: ReactNode }

/** Answers to a tap where there is something to open. */
export function CardBody({ onPress, ...rest }: CardBodyProps) {
  return onPress ? <Touchable onPress={onPress} {...rest} /> : <View {...rest} />
}

import { useNavigation } from '@react-navigation/native'
import type { ReactNode } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import { Button } from '@/ui/display/Button'
import { FootBar } from '@/ui/display/FootBar'
import { TitledScreen } from './TitledScreen'
import { useBackKey } from './useBackKey'

type DetailPageFrameProps = {
  title: string
  buttonText: string
  buttonStyle?: StyleProp<ViewStyle>
  onBottomButtonPress: () => void
  children?: ReactNode
}

/** A page for something that the member has registered, with a button to remove it. */
export function DetailPageFrame({
  title,
  buttonText,
  buttonStyle,
  onBottomButtonPress,
  children,
}: DetailPageFrameProps) {
  const navigation = useNavigation()
  useBackKey(navigation.goBack)
  return (
    <TitledScreen
      title={title}
      keepsCase
      foot={
        <FootBar>
          <Button
            kind="outline"
            label={buttonText}
            onPress={onBottomButtonPress}
            style={buttonStyle}
          />
        </FootBar>
      }
    >
      {children}
    </TitledScreen>
  )
}

import { useNavigation } from '@react-navigation/native'
import type { ReactNode } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import { Button } from '@/ui/display/Button'
import { FootBar } from '@/ui/display/FootBar'
import { HeaderTitle } from './HeaderTitle'
import { NavHeader } from './NavHeader'
import { ScreenContainer } from './SafeArea'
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
    <ScreenContainer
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
      <NavHeader
        titleView={<HeaderTitle title={title} />}
        onPressLeftNav={() => navigation.goBack()}
        hideRightButton
      />
      {children}
    </ScreenContainer>
  )
}

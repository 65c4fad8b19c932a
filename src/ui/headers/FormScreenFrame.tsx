import { useNavigation } from '@react-navigation/native'
import type { ReactNode } from 'react'
import { FormFoot } from '@/ui/fields/FormFoot'
import { HeaderTitle } from './HeaderTitle'
import { NavHeader } from './NavHeader'
import { ScreenContainer } from './SafeArea'
import { useBackKey } from './useBackKey'

type FormScreenFrameProps = {
  title?: string
  hideLeftButton?: boolean
  hideRightButton?: boolean
  /** Replaces going back, for the header's arrow and for Cancel. */
  onBackButtonPress?: () => void
  /** Cancel. */
  onLeftButtonPress?: () => void
  /** Confirm. */
  onRightButtonPress?: () => void
  disableRightButton?: boolean
  onResetButtonPress?: () => void
  showResetButton?: boolean
  hideCancelButton?: boolean
  customLeftButtonLabel?: string
  customRightButtonLabel?: string
  hideBottomButton?: boolean
  children?: ReactNode
}

/** A screen with a header, a form and, at its foot, Cancel and Confirm. */
export function FormScreenFrame({
  title,
  hideLeftButton = true,
  hideRightButton = true,
  onBackButtonPress,
  onLeftButtonPress,
  onRightButtonPress,
  disableRightButton,
  onResetButtonPress,
  showResetButton = false,
  hideCancelButton = false,
  customLeftButtonLabel,
  customRightButtonLabel,
  hideBottomButton = false,
  children,
}: FormScreenFrameProps) {
  const navigation = useNavigation()
  const goBack = () => navigation.goBack()
  useBackKey(goBack)

  const leave = onBackButtonPress ?? goBack
  return (
    <ScreenContainer
      foot={
        !hideBottomButton && (
          <FormFoot
            onCancel={onLeftButtonPress ?? leave}
            onConfirm={onRightButtonPress}
            onReset={onResetButtonPress}
            cancelLabel={customLeftButtonLabel}
            confirmLabel={customRightButtonLabel}
            isConfirmDisabled={disableRightButton}
            hasReset={showResetButton}
            hasCancel={!hideCancelButton}
          />
        )
      }
    >
      <NavHeader
        titleView={<HeaderTitle title={title} />}
        onPressLeftNav={leave}
        hideLeftButton={hideLeftButton}
        hideRightButton={hideRightButton}
      />
      {children}
    </ScreenContainer>
  )
}

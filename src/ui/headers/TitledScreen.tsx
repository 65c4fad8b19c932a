import { useNavigation } from '@react-navigation/native'
import type { ReactNode } from 'react'
import { HeaderTitle } from './HeaderTitle'
import { NavHeader } from './NavHeader'
import { ScreenContainer } from './SafeArea'

type TitledScreenProps = {
  /** Shown in capitals. */
  title: string
  /** Takes the place of going back one screen. */
  onBack?: () => void
  children?: ReactNode
}

/** A screen under a title, with an arrow back. */
export function TitledScreen({ title, onBack, children }: TitledScreenProps) {
  const navigation = useNavigation()
  return (
    <ScreenContainer>
      <NavHeader
        titleView={<HeaderTitle title={title.toUpperCase()} />}
        onPressLeftNav={() => onBack ?? navigation.goBack}
        hideRightButton
      />
      {children}
    </ScreenContainer>
  )
}

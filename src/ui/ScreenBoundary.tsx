import { useNavigation } from '@react-navigation/native'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { Boundary } from './Boundary'
import { TryAgain } from './display/TryAgain'
import { NavHeader } from './headers/NavHeader'
import { ScreenContainer } from './headers/SafeArea'
import { colors } from './theme'

/** Replaces a screen that can't be shown, and keeps the way back. */
export function MissingScreen({ children }: { children: ReactNode }) {
  const navigation = useNavigation()
  return (
    <ScreenContainer>
      <NavHeader
        hideLeftButton={!navigation.canGoBack()}
        onPressLeftNav={() => navigation.goBack()}
        hideRightButton
      />
      <View style={styles.content}>{children}</View>
    </ScreenContainer>
  )
}

const renderTryAgain = (retry: () => void) => (
  <TryAgain text={i18n.t('txt_share_not_available_anymore')} onRetry={retry} />
)

type ScreenBoundaryProps = { screenName: string; children: ReactNode }

/** If one screen fails, the others and the navigation still work. */
export const ScreenBoundary = ({ screenName, children }: ScreenBoundaryProps) => (
  <Boundary
    name={screenName}
    renderFailure={retry => <MissingScreen>{renderTryAgain(retry)}</MissingScreen>}
  >
    {children}
  </Boundary>
)

/** The same for one tab of a screen. */
export const TabBoundary = ({ children }: { children: ReactNode }) => (
  <Boundary renderFailure={renderTryAgain}>{children}</Boundary>
)

const styles = StyleSheet.create({
  content: {
    flex: 1,
    alignItems: 'stretch',
    justifyContent: 'center',
    backgroundColor: colors.ground,
  },
})

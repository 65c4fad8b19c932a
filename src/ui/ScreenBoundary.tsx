import { useNavigation } from '@react-navigation/native'
import { Component, type PropsWithChildren, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { crashReportErrorIds } from '@/core/reports/crashReportErrorIds'
import { reportFailure } from '@/core/reports/reportFailure'
import { TryAgain } from './display/TryAgain'
import { NavHeader } from './headers/NavHeader'
import { ScreenContainer } from './headers/SafeArea'

/** Stands in the place of a screen that is not there. The way back is. */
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

type ScreenBoundaryProps = PropsWithChildren<{ screenName: string }>

/** What one screen cannot draw leaves the others, and the way to them, as they are. */
export class ScreenBoundary extends Component<ScreenBoundaryProps, { hasFailed: boolean }> {
  override state = { hasFailed: false }

  static getDerivedStateFromError() {
    return { hasFailed: true }
  }

  override componentDidCatch(error: unknown) {
    const { SCREEN_ERROR } = crashReportErrorIds
    reportFailure(SCREEN_ERROR, `${this.props.screenName} could not be drawn`, error)
  }

  override render() {
    if (!this.state.hasFailed) return this.props.children
    return (
      <MissingScreen>
        <TryAgain
          text={i18n.t('txt_share_not_available_anymore')}
          onRetry={() => this.setState({ hasFailed: false })}
        />
      </MissingScreen>
    )
  }
}

const styles = StyleSheet.create({
  content: { flex: 1, alignItems: 'stretch', justifyContent: 'center' },
})

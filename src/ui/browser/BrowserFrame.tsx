import { useState, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { CloseButton } from '@/ui/display/Button'
import { HeaderTitle } from '@/ui/headers/HeaderTitle'
import { NavHeader } from '@/ui/headers/NavHeader'
import { LoadingVeil } from '@/ui/overlays/LoadingOverlay'
import { colors } from '@/ui/theme'
import { WebPageGround } from './WebPageGround'

type BrowserFrameProps = {
  title?: string
  hasHeader: boolean
  hideLeftButton?: boolean
  /** Whether the page has a history to go back in. The arrow also shows while this is unknown. */
  canBack?: boolean
  isLoading: boolean
  /** Hides the page behind a white cover. */
  isCovered: boolean
  onBack: () => void
  /** Shows a cross. */
  onClose?: () => void
  children: ReactNode
}

export function BrowserFrame(props: BrowserFrameProps) {
  const { title = '', hasHeader, isLoading, isCovered, onBack, onClose, children } = props
  // The first page can be read and used while it loads. Later ones get a veil, as the previous page is still visible.
  const [hasShown, setHasShown] = useState(!isLoading)
  if (!isLoading && !hasShown) setHasShown(true)

  return (
    <>
      {hasHeader && (
        <NavHeader
          titleView={title !== '' && <HeaderTitle title={title} />}
          hideLeftButton={props.hideLeftButton}
          disableLeftComponent={props.canBack}
          onPressLeftNav={onBack}
          hideRightButton={!onClose}
          customRightNavButton={<CloseButton onPress={onClose} />}
        />
      )}
      <WebPageGround>
        {children}
        {isCovered && <View style={[StyleSheet.absoluteFill, styles.cover]} />}
        {/* The veil leaves out the header, so that a page that never loads can be closed. */}
        <LoadingVeil isVisible={isLoading} isClear={!hasShown} />
      </WebPageGround>
    </>
  )
}

const styles = StyleSheet.create({
  cover: { backgroundColor: colors.surface },
})

import { NavigationContext } from '@react-navigation/native'
import { type ContextType, type ReactNode, useContext, useEffect, useState } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { controlLabel } from '@/ui/controlLabels'
import { AppText } from '@/ui/display/AppText'
import { Button } from '@/ui/display/Button'
import { LiveRegion } from '@/ui/display/LiveRegion'
import { Spinner } from '@/ui/display/Spinner'
import { colors, radii } from '@/ui/theme'
import { CoverWindow } from './CoverWindow'

type LoadingVeilProps = {
  isVisible: boolean
  text?: string
  /** In smaller letters under the text. */
  note?: string
  children?: ReactNode
}

type LoadingOverlayProps = Pick<LoadingVeilProps, 'isVisible' | 'text'> & {
  /** For what only loads, such as a list: "Cancel" and the back key take the notice away, and do this. */
  onBack?: () => void
  /** For an order that members need not wait for, such as a change of their settings. */
  mayBeLeft?: boolean
}

type Navigation = ContextType<typeof NavigationContext>

/** In milliseconds. A member who left sooner would mostly miss the answer by a moment. */
const PATIENCE = 5000

function useIsLong(isWaiting: boolean) {
  const [isLong, setIsLong] = useState(false)
  useEffect(() => {
    if (!isWaiting) return
    const timer = setTimeout(() => setIsLong(true), PATIENCE)
    return () => {
      clearTimeout(timer)
      setIsLong(false)
    }
  }, [isWaiting])
  return isLong
}

/** The first page of a tab has none below it: "back" would lead to another tab. */
function hasPageBelow(navigation: Navigation): boolean {
  const state = navigation?.getState()
  if (!state || state.type === 'tab') return false
  return state.index > 0 || hasPageBelow(navigation?.getParent())
}

/**
 * Locks the whole app while something has to finish first: no finger, key or back button reaches
 * anything, the tab bar and the header included.
 *
 * As a rule it stands until the answer has come, or has failed to: members who pay must read how that has
 * ended. An order that `mayBeLeft` goes on when its page has gone: what follows from its answer must not
 * need the page, and what leads on from there waits for `whenInFront`.
 */
export function LoadingOverlay({ isVisible, text, onBack, mayBeLeft }: LoadingOverlayProps) {
  const navigation = useContext(NavigationContext)
  const isLong = useIsLong(isVisible && !onBack && mayBeLeft === true)
  const [isLeft, setIsLeft] = useState(false)
  const goBack = isVisible && (onBack || isLong) ? leave : undefined
  // A payment may begin while what was left still loads.
  if (isLeft && !goBack) setIsLeft(false)
  if (!isVisible || isLeft) return null

  function leave() {
    setIsLeft(true)
    if (onBack) onBack()
    else if (hasPageBelow(navigation)) navigation?.goBack()
  }
  return (
    <CoverWindow onBack={goBack}>
      <LoadingVeil isVisible text={text} note={isLong ? i18n.t('txt_loading_long') : undefined}>
        {goBack && (
          <Button
            isInRow
            label={onBack ? i18n.t('txt_cancel') : controlLabel('back')}
            onPress={goBack}
          />
        )}
      </LoadingVeil>
    </CoverWindow>
  )
}

/** Covers the view that holds it, and leaves what is beside that within reach. */
export function LoadingVeil({
  isVisible,
  text = i18n.t('txt_loading'),
  note,
  children,
}: LoadingVeilProps) {
  if (!isVisible) return null
  return (
    <View style={styles.veil}>
      <LiveRegion text={note ?? text} style={styles.tile}>
        <Spinner size={34} color="#E3CFAB" />
        <AppText look="body" style={styles.text}>
          {text}
        </AppText>
        {note && (
          <AppText look="caption" style={styles.text}>
            {note}
          </AppText>
        )}
      </LiveRegion>
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  veil: {
    position: 'absolute',
    inset: 0,
    zIndex: 10,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 16,
    backgroundColor: 'rgba(45, 41, 38, 0.5)',
    // The second of two quick taps lands here, and browsers would have it mark the word.
    userSelect: 'none',
  } as ViewStyle,
  tile: {
    minWidth: 116,
    maxWidth: '80%',
    alignItems: 'center',
    gap: 14,
    paddingHorizontal: 20,
    paddingVertical: 22,
    borderRadius: radii.card,
    backgroundColor: 'rgba(45, 41, 38, 0.94)',
  },
  text: { color: colors.surface, textAlign: 'center' },
})

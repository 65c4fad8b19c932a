import { useContext, useEffect, useEffectEvent, useState } from 'react'
import { Animated, StyleSheet } from 'react-native'
import { AppText } from '@/ui/display/AppText'
import { Icon } from '@/ui/display/Icon'
import { LiveRegion } from '@/ui/display/LiveRegion'
import { fadeDuration, useNativeDriver } from '@/ui/display/motion'
import { FootCover, useFootInset } from '@/ui/display/useFootInset'
import { colors, radii } from '@/ui/theme'

const SHOW_TIME = 3000

type PassingMessageProps = {
  /** An empty text is no message. */
  text: string
  /** Called when the message has gone; its owner forgets the text then. */
  onGone: () => void
}

/** Tells over the foot of the page, and for a moment, that something is done. It needs no answer. */
export function PassingMessage({ text, onGone }: PassingMessageProps) {
  const inset = useFootInset()
  // Clear of the disc that stands out of the tab bar.
  const room = useContext(FootCover) === 'tabBar' ? 40 : 16
  const [opacity] = useState(() => new Animated.Value(0))
  const leave = useEffectEvent(onGone)
  useEffect(() => {
    if (text === '') return
    const fading = { duration: fadeDuration, useNativeDriver }
    const passing = Animated.sequence([
      Animated.timing(opacity, { toValue: 1, ...fading }),
      Animated.delay(SHOW_TIME),
      Animated.timing(opacity, { toValue: 0, ...fading }),
    ])
    passing.start(({ finished }) => {
      if (finished) leave()
    })
    return () => passing.stop()
  }, [opacity, text])

  return (
    <LiveRegion role="status" text={text} style={[styles.place, { bottom: room + inset }]}>
      {text !== '' && (
        <Animated.View style={[styles.message, { opacity }]}>
          <Icon name="tick" size={20} color={colors.gold} lineWidth={2} />
          <AppText look="body" style={styles.text}>
            {text}
          </AppText>
        </Animated.View>
      )}
    </LiveRegion>
  )
}

const styles = StyleSheet.create({
  place: { position: 'absolute', left: 16, right: 16, pointerEvents: 'none' },
  message: {
    minHeight: 46,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 10,
    borderRadius: radii.picture,
    backgroundColor: colors.ink,
  },
  text: { flex: 1, color: colors.surface },
})

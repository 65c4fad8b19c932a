import { useEffect, useEffectEvent, useState } from 'react'
import { Animated, StyleSheet } from 'react-native'
import { AppText } from '@/ui/display/AppText'
import { Icon } from '@/ui/display/Icon'
import { LiveRegion } from '@/ui/display/LiveRegion'
import { fadeDuration, useNativeDriver } from '@/ui/display/motion'
import { DISC_RISE, useFootInset } from '@/ui/display/useFootInset'
import { colors, radii } from '@/ui/theme'

const SHOW_TIME = 3000

type PassingMessageProps = {
  /** Shows nothing if empty. */
  text: string
  /** Called after the message has faded out; clear the text then. */
  onGone: () => void
}

/** A short message at the bottom of the page that something is done. It disappears by itself. */
export function PassingMessage({ text, onGone }: PassingMessageProps) {
  const bottom = 16 + useFootInset(DISC_RISE)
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
    <LiveRegion role="status" text={text} style={[styles.place, { bottom }]}>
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

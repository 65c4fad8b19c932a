import { useContext } from 'react'
import { StyleSheet, View } from 'react-native'
import { controlLabel } from '@/ui/controlLabels'
import { colors, evenLines } from '@/ui/theme'
import { AppText } from './AppText'
import { Icon } from './Icon'
import { LiveRegion } from './LiveRegion'
import { Spinner } from './Spinner'
import { Touchable } from './Touchable'
import { FootCover, useFootInset } from './useFootInset'

type ErrorStripProps = { text: string; onClose?: () => void }

/** Below the header, from edge to edge: something has failed, but the page can still be used. */
export function ErrorStrip({ text, onClose }: ErrorStripProps) {
  return (
    <LiveRegion role="alert" text={text} style={[styles.strip, styles.error]}>
      <Icon name="warning" size={20} color={colors.surface} />
      <AppText look="body" style={[styles.text, styles.light]}>
        {text}
      </AppText>
      {onClose && (
        <Touchable label={controlLabel('close')} onPress={onClose} style={styles.close}>
          <Icon name="close" size={20} color={colors.surface} />
        </Touchable>
      )}
    </LiveRegion>
  )
}

export function UpdatingStrip({ text }: { text: string }) {
  return (
    <LiveRegion text={text} style={[styles.strip, styles.updating]}>
      <Spinner size={18} />
      <AppText look="body" style={styles.text}>
        {text}
      </AppText>
    </LiveRegion>
  )
}

/** Room for the disc of the tab bar, which overlaps the strip. */
const DISC_ROOM = 84

type BalanceStripProps = {
  caption: string
  points: number
  unit: string
  /** The member has too few points for the choice on the screen. */
  isTooLow?: boolean
  /** The strip ends the page, so its colour continues behind the round corners of the tab bar. */
  isAtFoot?: boolean
}

export function BalanceStrip({
  caption,
  points,
  unit,
  isTooLow = false,
  isAtFoot = false,
}: BalanceStripProps) {
  const inset = useFootInset()
  const hasDisc = useContext(FootCover) === 'tabBar'
  const foot = isAtFoot && {
    minHeight: 44 + inset,
    paddingBottom: 6 + inset,
    paddingRight: hasDisc ? DISC_ROOM : 16,
  }
  return (
    <View style={[styles.strip, styles.balance, isTooLow && styles.error, foot]}>
      <AppText look="body" style={[styles.light, styles.caption]}>
        {caption}
      </AppText>
      <AppText look="itemHeading" style={styles.points}>
        {points}
      </AppText>
      <AppText look="body" style={styles.light}>
        {unit}
      </AppText>
    </View>
  )
}

const styles = StyleSheet.create({
  strip: {
    minHeight: 42,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingHorizontal: 16,
    paddingVertical: 6,
  },
  error: { backgroundColor: colors.warning },
  updating: { backgroundColor: '#E9E6DF' },
  balance: { minHeight: 44, gap: 7, backgroundColor: colors.brown },
  text: { ...evenLines, flex: 1, lineHeight: 18 },
  light: { color: colors.surface },
  caption: { flexShrink: 1, lineHeight: 18 },
  points: { fontSize: 22, lineHeight: 28, color: colors.surface },
  close: {
    width: 44,
    height: 44,
    marginVertical: -6,
    marginRight: -12,
    alignItems: 'center',
    justifyContent: 'center',
  },
})

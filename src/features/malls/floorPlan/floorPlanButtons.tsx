import { StyleSheet, View } from 'react-native'
import { AppText } from '@/ui/display/AppText'
import { innerFocusRing, Touchable } from '@/ui/display/Touchable'
import { cardShadow, colors, radii } from '@/ui/theme'

// How far the touch areas extend beyond the visible controls.
export const PHASE_MARGIN = 8
export const DISC_MARGIN = 7

type ChoiceProps = { name: string; isChosen: boolean; onPress: () => void }

/** Selects another building; only buildings that are not selected are underlined. */
export function PhaseButton({ name, isChosen, onPress }: ChoiceProps) {
  return (
    <Touchable role="tab" aria-selected={isChosen} onPress={onPress} style={styles.phase}>
      <View style={!isChosen && styles.underline}>
        <AppText look="body" style={[styles.name, isChosen ? styles.quiet : styles.gold]}>
          {name}
        </AppText>
      </View>
    </Touchable>
  )
}

/** Selects a floor: a disc with its name over the plan. */
export function LevelButton({ name, isChosen, onPress }: ChoiceProps) {
  return (
    <Touchable role="tab" aria-selected={isChosen} onPress={onPress} style={styles.level}>
      <View style={[styles.disc, isChosen && styles.chosenDisc]}>
        <AppText
          look="caption"
          weight={isChosen ? 'bold' : 'regular'}
          numberOfLines={1}
          style={isChosen ? styles.brown : styles.gold}
        >
          {name}
        </AppText>
      </View>
    </Touchable>
  )
}

const styles = StyleSheet.create({
  phase: {
    ...innerFocusRing,
    height: 40,
    justifyContent: 'center',
    paddingHorizontal: PHASE_MARGIN,
  },
  underline: { marginBottom: -1, borderBottomWidth: 1, borderBottomColor: colors.gold },
  // The line height sets the distance between the text and its underline.
  name: { lineHeight: 19 },
  level: { padding: DISC_MARGIN, borderRadius: radii.round },
  disc: {
    width: 30,
    height: 30,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderColor: colors.gold,
    borderRadius: radii.round,
    backgroundColor: colors.surface,
    boxShadow: cardShadow,
  },
  chosenDisc: { backgroundColor: colors.gold },
  quiet: { color: colors.quiet },
  gold: { color: colors.goldText },
  brown: { color: colors.brown },
})

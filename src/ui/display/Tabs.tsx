import { ScrollView, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { colors, radii } from '@/ui/theme'
import { AppText } from './AppText'
import { innerFocusRing, Touchable } from './Touchable'

type TabsProps = {
  labels: string[]
  selectedIndex: number
  onChange: (index: number) => void
  style?: StyleProp<ViewStyle>
}

/** Filters over a list: outlined pills, which scroll sideways when there are many. */
export function FilterPills({ labels, selectedIndex, onChange, style }: TabsProps) {
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={[styles.pillStrip, style]}
      contentContainerStyle={styles.pills}
      role="tablist"
    >
      {labels.map((label, index) => {
        const isSelected = index === selectedIndex
        return (
          <Touchable
            key={label}
            role="tab"
            aria-selected={isSelected}
            onPress={() => onChange(index)}
            style={styles.pillTarget}
          >
            <View style={[styles.pill, isSelected && styles.chosenPill]}>
              <AppText
                look="body"
                weight={isSelected ? 'bold' : 'regular'}
                style={isSelected ? styles.chosenPillText : styles.pillText}
              >
                {label}
              </AppText>
            </View>
          </Touchable>
        )
      })}
    </ScrollView>
  )
}

/** Tabs inside a page: plain words, the chosen one bold over a gold dot. */
export function WordTabs({ labels, selectedIndex, onChange, style }: TabsProps) {
  return (
    <View style={[styles.words, style]} role="tablist">
      {labels.map((label, index) => {
        const isSelected = index === selectedIndex
        return (
          <Touchable
            key={label}
            role="tab"
            aria-selected={isSelected}
            onPress={() => onChange(index)}
            style={styles.word}
          >
            <AppText
              look="body"
              weight={isSelected ? 'bold' : 'regular'}
              style={[styles.wordText, isSelected && styles.chosenWord]}
            >
              {label}
            </AppText>
            <View style={[styles.dot, isSelected && styles.chosenDot]} />
          </Touchable>
        )
      })}
    </View>
  )
}

/** Keeps the pill clear of the ring that shows the keyboard's focus. */
const RING_ROOM = 3

const styles = StyleSheet.create({
  pillStrip: { flexGrow: 0, marginHorizontal: -RING_ROOM },
  pills: { gap: 8 - 2 * RING_ROOM },
  pillTarget: {
    ...innerFocusRing,
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: RING_ROOM,
    borderRadius: radii.round,
  },
  pill: {
    minHeight: 36,
    justifyContent: 'center',
    paddingHorizontal: 17,
    borderRadius: radii.round,
    borderWidth: 1,
    borderColor: '#CFC8BC',
    backgroundColor: colors.surface,
  },
  chosenPill: { paddingHorizontal: 16.5, borderWidth: 1.5, borderColor: colors.gold },
  pillText: { color: colors.quiet },
  chosenPillText: { color: colors.goldText },
  words: { flexDirection: 'row', gap: 8 },
  word: {
    flex: 1,
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    borderRadius: radii.field,
  },
  wordText: { textAlign: 'center' },
  chosenWord: { color: colors.ink },
  dot: { width: 5, height: 5, borderRadius: 3 },
  chosenDot: { backgroundColor: colors.gold },
})

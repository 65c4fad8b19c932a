import { StyleSheet, View } from 'react-native'
import { AppText } from '@/ui/display/AppText'
import { Touchable } from '@/ui/display/Touchable'
import { centredText, colors, radii } from '@/ui/theme'
import type { OptionId } from './chosenOptions'

type Option = {
  id: OptionId
  title: string
  /** For "Any", which excludes the other options. */
  isAny: boolean
}

type OptionGridProps = {
  label: string
  options: readonly Option[]
  isAnySelected: boolean
  selectedIds: readonly OptionId[]
  onSelect: (isAnySelected: boolean, selectedIds: OptionId[]) => void
  /** Shows the text of chosen options in gold. */
  hasGoldTitles?: boolean
}

/** Options of which a guest may choose several. Shows nothing if there is no choice. */
export function OptionGrid({
  label,
  options,
  isAnySelected,
  selectedIds,
  onSelect,
  hasGoldTitles = false,
}: OptionGridProps) {
  if (options.every(({ isAny }) => isAny)) return null

  function press({ id, isAny }: Option) {
    if (isAny) return onSelect(true, [])
    const others = selectedIds.filter(one => one !== id)
    onSelect(false, others.length < selectedIds.length ? others : [...others, id])
  }

  return (
    <View role="group" aria-label={label}>
      <AppText look="groupLabel" style={styles.label}>
        {label}
      </AppText>
      <View style={styles.grid}>
        {options.map(option => {
          const isSelected = option.isAny ? isAnySelected : selectedIds.includes(option.id)
          return (
            <Touchable
              key={option.id}
              role="checkbox"
              aria-checked={isSelected}
              onPress={() => press(option)}
              style={[styles.tile, isSelected && styles.selectedTile]}
              heldStyle={styles.heldTile}
            >
              <AppText
                look="field"
                weight={isSelected && hasGoldTitles ? 'bold' : undefined}
                style={[styles.title, isSelected && hasGoldTitles && styles.goldTitle]}
              >
                {option.title}
              </AppText>
            </Touchable>
          )
        })}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  label: { marginBottom: 12 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  tile: {
    minHeight: 53,
    // Two in a row; a single one is no wider than the others.
    flexBasis: '40%',
    flexGrow: 1,
    maxWidth: '49%',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 10,
    paddingVertical: 6,
    borderWidth: 1,
    borderColor: colors.line,
    borderRadius: radii.field,
    backgroundColor: colors.surface,
  },
  // The thicker border gets less padding, so that the text does not move.
  selectedTile: {
    borderWidth: 2,
    paddingHorizontal: 9,
    paddingVertical: 5,
    borderColor: colors.gold,
  },
  heldTile: { backgroundColor: colors.tint },
  title: centredText,
  goldTitle: { color: colors.goldText },
})

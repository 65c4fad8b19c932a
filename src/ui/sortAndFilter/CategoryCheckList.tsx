import { useEffect, useEffectEvent, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { AppText } from '@/ui/display/AppText'
import { Icon } from '@/ui/display/Icon'
import { Touchable } from '@/ui/display/Touchable'
import { colors } from '@/ui/theme'
import { toggleAll, toggleCategory, type Ticks } from './categoryTicks'

type ShownCategory = { name: string; selected: boolean }

type CategoryRowsProps<Category extends ShownCategory> = {
  ticks: Ticks<Category>
  canSelectNone?: boolean
  onChange: (ticks: Ticks<Category>) => void
}

/** A row for each category, with "All" above them if there are several. */
export function CategoryRows<Category extends ShownCategory>({
  ticks,
  canSelectNone = false,
  onChange,
}: CategoryRowsProps<Category>) {
  const { categories, isAllSelected } = ticks
  return (
    <View>
      {categories.length > 1 && (
        <CategoryRow
          name={i18n.t('txt_all')}
          isTicked={isAllSelected}
          onPress={() => onChange(toggleAll(ticks, canSelectNone))}
        />
      )}
      {categories.map((category, index) => (
        <CategoryRow
          key={index}
          name={category.name}
          isTicked={category.selected}
          onPress={() => onChange(toggleCategory(ticks, index, canSelectNone))}
        />
      ))}
    </View>
  )
}

type CategoryRowProps = { name: string; isTicked: boolean; onPress: () => void }

export function CategoryRow({ name, isTicked, onPress }: CategoryRowProps) {
  return (
    <Touchable
      role="checkbox"
      aria-checked={isTicked}
      onPress={onPress}
      style={styles.row}
      heldStyle={styles.held}
    >
      <AppText
        look={isTicked ? 'groupLabel' : 'rowTitle'}
        style={[styles.name, isTicked && styles.ticked]}
      >
        {name}
      </AppText>
      {isTicked && <Icon name="tick" size={22} color={colors.deepGold} lineWidth={2} />}
    </Touchable>
  )
}

type CategoryCheckListProps<Category extends ShownCategory> = {
  /** Only read at the first rendering, like the flags. */
  data: Category[]
  allSelected?: boolean
  canSelectNone?: boolean
  /** Called with the ticks once at the start and after every change. */
  onFilterChange?: (isAllSelected: boolean, categories: Category[]) => void
}

/** The same rows for a separate screen: this component keeps the ticks and reports them. */
export function CategoryCheckList<Category extends ShownCategory>({
  data,
  allSelected = true,
  canSelectNone = false,
  onFilterChange,
}: CategoryCheckListProps<Category>) {
  const [ticks, setTicks] = useState({ isAllSelected: allSelected, categories: data })
  const report = useEffectEvent(() => onFilterChange?.(ticks.isAllSelected, ticks.categories))
  useEffect(() => report(), [ticks])
  return <CategoryRows ticks={ticks} canSelectNone={canSelectNone} onChange={setTicks} />
}

const styles = StyleSheet.create({
  row: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginHorizontal: 20,
    paddingVertical: 6,
    borderBottomWidth: 1,
    borderBottomColor: colors.line,
  },
  held: { backgroundColor: colors.tint },
  name: { flex: 1 },
  ticked: { color: colors.goldText },
})

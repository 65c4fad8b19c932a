import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { useScreenWidth } from '@/core/screen'
import { AppText } from '@/ui/display/AppText'
import { FoldingSection } from '@/ui/display/FoldingSection'
import { innerFocusRing } from '@/ui/display/Touchable'
import { RadioButton, TickBox } from '@/ui/fields/Choice'
import { RangeSlider } from '@/ui/fields/RangeSlider'
import { colors } from '@/ui/theme'
import { CategoryRows } from './CategoryCheckList'
import {
  DEFAULT_POINT_SLIDER_MAX_VALUE,
  DEFAULT_POINT_SLIDER_MIN_VALUE,
  DEFAULT_SLIDER_STEP,
  foldGroup,
  tickGroup,
  type FilterForm,
  type GroupForm,
  type PointsRange,
} from './sortFilterForm'

export function FilterSection({ title, children }: { title: string; children: ReactNode }) {
  return (
    <View style={styles.section}>
      <AppText look="sectionTitle" role="heading" style={styles.sectionTitle}>
        {title}
      </AppText>
      {children}
    </View>
  )
}

type SortPanelProps = {
  sortItems: readonly string[]
  sortIndex?: number
  onChange: (index: number) => void
}

export function SortPanel({ sortItems, sortIndex, onChange }: SortPanelProps) {
  return (
    <FilterSection title={i18n.t('txt_sort_title')}>
      <View role="radiogroup">
        {sortItems.map((text, index) => (
          <RadioRow
            key={text}
            label={text}
            isOn={index === sortIndex}
            onPress={() => onChange(index)}
          />
        ))}
      </View>
    </FilterSection>
  )
}

type ChoiceRowProps = { label: string; isOn: boolean; onPress: () => void }

export function RadioRow(choice: ChoiceRowProps) {
  return (
    <RadioButton {...choice} style={styles.choiceRow}>
      <AppText look="rowTitle">{choice.label}</AppText>
    </RadioButton>
  )
}

/** A condition that is not a category. */
export function TickRow(choice: ChoiceRowProps) {
  return (
    <TickBox {...choice} style={styles.choiceRow}>
      <AppText look="rowTitle">{choice.label}</AppText>
    </TickBox>
  )
}

type FilterPanelProps = {
  groups: GroupForm[]
  range?: PointsRange
  onFilterChange: (change: (form: FilterForm) => FilterForm) => void
  onRangeChange: (range: PointsRange) => void
}

export function FilterPanel({ groups, range, onFilterChange, onRangeChange }: FilterPanelProps) {
  return (
    <FilterSection title={i18n.t('txt_filter_title')}>
      {range && <PointsRangeSlider range={range} onChange={onRangeChange} />}
      {groups.map((group, index) => (
        <FoldingSection
          key={index}
          title={group.label}
          isOpen={!group.isCollapsed}
          onToggle={() => onFilterChange(form => foldGroup(form, index))}
        >
          <CategoryRows
            ticks={group}
            canSelectNone={group.canSelectNone}
            onChange={ticks => onFilterChange(form => tickGroup(form, index, ticks))}
          />
        </FoldingSection>
      ))}
    </FilterSection>
  )
}

type PointsRangeSliderProps = { range: PointsRange; onChange: (range: PointsRange) => void }

export function PointsRangeSlider({ range, onChange }: PointsRangeSliderProps) {
  const width = useScreenWidth()
  const { start, end, max } = range
  return (
    <View style={styles.range}>
      <AppText look="groupLabel">{i18n.t('txt_points_range')}</AppText>
      <View style={styles.rangeValues}>
        <AppText look="body">{start.toLocaleString()}</AppText>
        <AppText look="body">{`${end === max ? '> ' : ''}${end.toLocaleString()}`}</AppText>
      </View>
      <RangeSlider
        start={start}
        end={end}
        min={DEFAULT_POINT_SLIDER_MIN_VALUE}
        max={DEFAULT_POINT_SLIDER_MAX_VALUE}
        step={DEFAULT_SLIDER_STEP}
        length={width - 40}
        onChange={moved => onChange({ ...range, ...moved })}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  section: { paddingTop: 24 },
  sectionTitle: { paddingHorizontal: 20, paddingBottom: 8 },
  choiceRow: {
    ...innerFocusRing,
    minHeight: 52,
    flexDirection: 'row-reverse',
    justifyContent: 'space-between',
    marginHorizontal: 20,
    // Round corners would bend the ends of the line below.
    borderRadius: 0,
    borderBottomWidth: 1,
    borderBottomColor: colors.line,
  },
  range: {
    gap: 4,
    marginHorizontal: 20,
    paddingVertical: 12,
    borderBottomWidth: 1,
    borderBottomColor: colors.line,
  },
  rangeValues: { flexDirection: 'row', justifyContent: 'space-between' },
})

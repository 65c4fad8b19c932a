import { useState } from 'react'
import { View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { AppText } from '@/ui/display/AppText'
import { updateFilterGroups, type FilterGroup } from '@/ui/sortAndFilter/filterGroups'
import { SortFilterButton } from '@/ui/sortAndFilter/SortFilterButton'
import { KitPiece, KitSection } from './KitSection'

const sortItems = ['txt_latest_date', 'txt_end_date', 'txt_nearBy'] as const

const groups: FilterGroup[] = [
  {
    groupId: 0,
    isAllSelected: true,
    categories: [
      { id: 1, name: { en: 'Dining', tc: '餐飲', sc: '餐饮' }, selected: true },
      { id: 2, name: { en: 'Fashion', tc: '時裝', sc: '时装' }, selected: true },
      { id: 3, name: { en: 'Family', tc: '親子', sc: '亲子' }, selected: true },
    ],
  },
]

/** Keeps its filter like a feature's list: the confirmed choice is merged into the stored groups. */
export function FilterSection() {
  const [sortIndex, setSortIndex] = useState(0)
  const [filterGroups, setFilterGroups] = useState(groups)
  const ticked = filterGroups
    .flatMap(group => group.categories)
    .filter(category => category.selected)
  return (
    <KitSection title="Sort and filter">
      <KitPiece
        name="SortFilterButton"
        note="opens the route SimpleSortFilter: SortPanel, FilterPanel with CategoryRows and RangeSlider, TaggedScroll"
        isFramed
        style={{ minHeight: 70, padding: 20, paddingRight: 76 }}
      >
        <View aria-live="polite" testID="filtered-list">
          <AppText look="body">{i18n.t(sortItems[sortIndex] ?? 'txt_latest_date')}</AppText>
          <AppText look="caption">{ticked.map(({ name }) => name[i18n.locale]).join(', ')}</AppText>
        </View>
        <SortFilterButton
          sortIndex={sortIndex}
          sortItems={[...sortItems]}
          filterGroups={filterGroups.map(group => ({
            ...group,
            label: i18n.t('txt_offer_category'),
          }))}
          range={{ start: 0, end: 100_000, max: 100_000 }}
          showResetButton
          showFilterTag
          onSubmit={result => {
            setSortIndex(result.sortIndex ?? 0)
            setFilterGroups(updateFilterGroups(filterGroups, result.filterGroups))
          }}
        />
      </KitPiece>
    </KitSection>
  )
}

import { i18n } from '@/core/language/i18n'
import type { TablePreference } from '../partner/partnerReplies'
import { DiningHelpers } from '../texts/diningHelpers'
import { ANY, type OptionId } from './chosenOptions'
import { OptionGrid } from './OptionGrid'

type TablePreferenceListProps = {
  /** The restaurant's options; nothing is shown if there is no choice. */
  data: readonly TablePreference[] | undefined
  /** Kept by the parent, because the grid disappears if the restaurant has no options at the moment. */
  selectedPrefAny: boolean
  selectedPrefList: readonly OptionId[]
  onPressedTablePref: (selectedPrefAny: boolean, selectedPrefList: OptionId[]) => void
}

export const TablePreferenceList = ({
  data = [],
  selectedPrefAny,
  selectedPrefList,
  onPressedTablePref,
}: TablePreferenceListProps) => (
  <OptionGrid
    label={i18n.t('txt_dining_table_preference_label')}
    options={data.map(entry => ({
      id: entry.pId,
      title: DiningHelpers.getDiningPreferenceTitle(entry),
      isAny: entry.titleEn === ANY,
    }))}
    isAnySelected={selectedPrefAny}
    selectedIds={selectedPrefList}
    onSelect={onPressedTablePref}
    hasGoldTitles
  />
)

import type { ComponentProps } from 'react'
import { i18n } from '@/core/language/i18n'
import type { FilterGroup } from '@/ui/sortAndFilter/filterGroups'
import { SortFilterButton } from '@/ui/sortAndFilter/SortFilterButton'

type OfferFilterButtonProps = ComponentProps<typeof SortFilterButton> & {
  hasOffers: boolean
  /** One group: the categories. */
  filterGroups: FilterGroup[]
}

/** Floats over a list of offers. For an empty list it is only there if categories are filtered out. */
export function OfferFilterButton({ hasOffers, filterGroups, ...request }: OfferFilterButtonProps) {
  const isFiltered = filterGroups.some(({ isAllSelected }) => !isAllSelected)
  if (!hasOffers && !isFiltered) return null
  const label = i18n.t('txt_offer_category')
  return (
    <SortFilterButton
      {...request}
      filterGroups={filterGroups.map(group => ({ ...group, label }))}
    />
  )
}

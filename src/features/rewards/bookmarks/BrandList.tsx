import type { ReactElement } from 'react'
import type { BookmarkedBrandItem } from '@/features/rewards/brands/brandRecords'
import { LoadedList } from '@/ui/lists/LoadedList'
import { RowDivider } from '@/ui/lists/RowDivider'
import { BrandListItem } from './BrandListItem'

type BrandListProps = {
  brandList: readonly BookmarkedBrandItem[]
  /** With it the list can be pulled, and tried again after a failure. */
  handleRefreshAction?: () => void
  isLoading?: boolean
  /** What went wrong with the last load. */
  error?: unknown
  /** Shown where an answer has brought no brands. */
  ListEmptyComponent?: ReactElement
}

/** Bookmarked brands, one below the other. */
export function BrandList({ brandList, handleRefreshAction, ...rest }: BrandListProps) {
  return (
    <LoadedList
      {...rest}
      data={brandList}
      onRefresh={handleRefreshAction}
      keyExtractor={({ brandId }) => brandId}
      renderItem={({ item }) => <BrandListItem brand={item} />}
      ItemSeparatorComponent={RowDivider}
      initialNumToRender={1}
      maxToRenderPerBatch={10}
      updateCellsBatchingPeriod={10}
    />
  )
}

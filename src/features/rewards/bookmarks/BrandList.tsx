import type { ReactElement } from 'react'
import type { BookmarkedBrandItem } from '@/features/rewards/brands/brandRecords'
import { LoadedList } from '@/ui/lists/LoadedList'
import { RowDivider } from '@/ui/lists/RowDivider'
import { BrandListItem } from './BrandListItem'

type BrandListProps = {
  brandList: readonly BookmarkedBrandItem[]
  /** Given if the list can be refreshed, also after a failure. */
  handleRefreshAction?: () => void
  isLoading?: boolean
  error?: unknown
  ListEmptyComponent?: ReactElement
}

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

import { useState } from 'react'
import { i18n } from '@/core/language/i18n'
import type { SpendingTransaction } from '@/core/member/memberReplies'
import { NavigationService } from '@/core/navigation'
import { useAppSelector } from '@/core/state'
import { EmptyView } from '@/ui/display/EmptyView'
import { LoadedList } from '@/ui/lists/LoadedList'
import { FIRST_RESULT, ITEM_PRE_PAGE, JUMP_PAGE_STEP, START_PAGE_INDEX } from '@/ui/lists/paging'
import { FILTER_BUTTON_ROOM, FilterButton } from '@/ui/sortAndFilter/SortFilterButton'
import { ReceiptStatusItem } from './ReceiptStatusItem'

type ReceiptStatusListProps = {
  transactions: readonly SpendingTransaction[]
  error: unknown
  onRefresh: () => void
}

/** The filtered receipts. After each update, the list starts with the first page. */
export function ReceiptStatusList({ transactions, error, onRefresh }: ReceiptStatusListProps) {
  const { categories } = useAppSelector(state => state.receiptStatus.filter)
  const [pageCount, setPageCount] = useState(START_PAGE_INDEX)
  const kept = transactions.filter(
    ({ status }) => categories.length === 0 || categories.includes(status),
  )
  const end = pageCount * ITEM_PRE_PAGE
  return (
    <LoadedList
      testID="receipts"
      data={kept.slice(FIRST_RESULT, end)}
      keyExtractor={({ spendingTransactionId }) => String(spendingTransactionId)}
      renderItem={({ item }) => <ReceiptStatusItem transaction={item} />}
      error={error}
      onRefresh={onRefresh}
      onLoadMore={end < kept.length ? () => setPageCount(pageCount + JUMP_PAGE_STEP) : undefined}
      ListEmptyComponent={<EmptyView image="receipt" text={i18n.t('txt_no_receipt_filter_msg')} />}
      headRoom={FILTER_BUTTON_ROOM}
      floating={
        <FilterButton
          label={i18n.t('txt_filter_title')}
          onPress={() => NavigationService.navigate('ReceiptFilter')}
        />
      }
    />
  )
}

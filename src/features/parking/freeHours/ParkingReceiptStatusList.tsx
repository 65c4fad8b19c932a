import type { ComponentProps } from 'react'
import { StyleSheet } from 'react-native'
import { i18n } from '@/core/language/i18n'
import type { SpendingTransaction } from '@/core/member/memberReplies'
import { useAppSelector } from '@/core/state'
import { EmptyView } from '@/ui/display/EmptyView'
import { LoadedList } from '@/ui/lists/LoadedList'
import { RowDivider } from '@/ui/lists/RowDivider'
import { rewardImages } from '@/ui/rewardImages'
import { ParkingReceiptStatusItem } from './ParkingReceiptStatusItem'

/** The filter is that of the page with all receipts. */
export const ParkingNoReceiptView = ({ isFiltered = false }) => (
  <EmptyView
    image={rewardImages.IMG_RECEIPT}
    text={i18n.t(
      isFiltered
        ? 'txt_parking_redeem_hours_hidden_receipts'
        : 'txt_parking_redeem_hours_no_receipts',
    )}
  />
)

type ParkingReceiptStatusListProps = Omit<
  ComponentProps<typeof LoadedList<SpendingTransaction>>,
  'renderItem'
>

export function ParkingReceiptStatusList({ data, ...list }: ParkingReceiptStatusListProps) {
  const categories = useAppSelector(state => state.receiptStatus.filter.categories)
  const isShown = ({ status }: SpendingTransaction) =>
    categories.length === 0 || categories.includes(status)
  return (
    <LoadedList
      ListEmptyComponent={<ParkingNoReceiptView isFiltered={data.length > 0} />}
      {...list}
      data={data.filter(isShown)}
      keyExtractor={({ spendingTransactionId }) => String(spendingTransactionId)}
      renderItem={({ item }) => <ParkingReceiptStatusItem item={item} />}
      ItemSeparatorComponent={RowDivider}
      contentContainerStyle={styles.content}
    />
  )
}

const styles = StyleSheet.create({ content: { paddingBottom: 30 } })

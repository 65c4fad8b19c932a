import { useState } from 'react'
import { ScrollView, View } from 'react-native'
import { i18n, type TextKey } from '@/core/language/i18n'
import type { ScreenProps } from '@/core/navigation'
import {
  ORDER_BY_EXPIRE_DATE_ASC,
  ORDER_BY_EXPIRE_DATE_DESC,
  ORDER_BY_REDEMPTION_OR_PURCHASE_DATE_ASC,
  ORDER_BY_REDEMPTION_OR_PURCHASE_DATE_DESC,
} from '@/features/rewards/sorting/rewardOrders'
import { FormScreenFrame } from '@/ui/headers/FormScreenFrame'
import { RadioRow, TickRow } from '@/ui/sortAndFilter/panels'
import { noFilter, type RedemptionFilter } from './redemptionFilter'

declare module '@/core/navigation' {
  interface RouteParams {
    MyGiftWalletSortingAndFilter: {
      /** "Sort By" or "Filter By" in the interface language, which decides what can be chosen. */
      headerTitle: string
      orderBy?: string
      updateOrderBy?: (orderBy: string) => void
      filterBy?: RedemptionFilter
      updateFilterBy?: (filterBy: RedemptionFilter) => void
    }
  }
}

const orders: [title: TextKey, orderBy: string][] = [
  [
    'txt_latest_redemption_or_purchase_date_sorting_label_latest',
    ORDER_BY_REDEMPTION_OR_PURCHASE_DATE_DESC,
  ],
  [
    'txt_latest_redemption_or_purchase_date_sorting_label_early',
    ORDER_BY_REDEMPTION_OR_PURCHASE_DATE_ASC,
  ],
  ['txt_expiry_date_sorting_label_latest', ORDER_BY_EXPIRE_DATE_ASC],
  ['txt_expiry_date_sorting_label_early', ORDER_BY_EXPIRE_DATE_DESC],
]

const filters: [title: TextKey, flag: keyof RedemptionFilter][] = [
  ['txt_is_used_or_collected_filtering_label', 'isUsedOrCollectedFilter'],
  ['txt_is_expiry_filtering_label', 'isExpiredFilter'],
]

export function MyGiftWalletSortingAndFilterScreen({
  navigation,
  route: { params },
}: ScreenProps<'MyGiftWalletSortingAndFilter'>) {
  const { headerTitle, updateOrderBy, updateFilterBy } = params
  const [orderBy, setOrderBy] = useState(params.orderBy)
  const [filterBy, setFilterBy] = useState(params.filterBy ?? noFilter)
  const isSorting = headerTitle === i18n.t('txt_sort_by_selection_label')
  const isFiltering = headerTitle === i18n.t('txt_filter_by_selection_label')

  function confirm() {
    // The second of two quick taps would also close the page below.
    if (!navigation.isFocused()) return
    if (!isSorting) updateFilterBy?.(filterBy)
    else if (orderBy) updateOrderBy?.(orderBy)
    navigation.goBack()
  }

  return (
    <FormScreenFrame title={headerTitle} onRightButtonPress={confirm}>
      <ScrollView>
        {isSorting && (
          <View role="radiogroup">
            {orders.map(([title, order]) => (
              <RadioRow
                key={order}
                label={i18n.t(title)}
                isOn={order === orderBy}
                onPress={() => setOrderBy(order)}
              />
            ))}
          </View>
        )}
        {isFiltering && (
          <>
            <TickRow
              label={i18n.t('txt_filter_btn_all_label')}
              isOn={!Object.values(filterBy).includes(true)}
              onPress={() => setFilterBy(noFilter)}
            />
            {filters.map(([title, flag]) => (
              <TickRow
                key={flag}
                label={i18n.t(title)}
                isOn={filterBy[flag]}
                onPress={() => setFilterBy({ ...filterBy, [flag]: !filterBy[flag] })}
              />
            ))}
          </>
        )}
      </ScrollView>
    </FormScreenFrame>
  )
}

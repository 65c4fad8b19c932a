import { i18n } from '@/core/language/i18n'
import { memberUrl } from '@/core/member/memberUrl'
import { membersHeader } from '@/core/requests/headers'
import { list } from '@/core/requests/readers'
import { envelope, request } from '@/core/requests/request'
import type { SortingSelection } from '@/features/rewards/pointCashRewardUtil/rewardSorting'
import { rewardCategory } from '@/features/rewards/sorting/rewardCategories'
import {
  ORDER_BY_CLOSEST_DATE,
  ORDER_BY_END_DATE,
  ORDER_BY_REDEMPTION_OR_PURCHASE_DATE,
  ORDER_BY_REQUIRED_BONUS_POINT,
} from '@/features/rewards/sorting/rewardOrders'

export const rewardCategoryService = {
  postRewardCategoryListRequest: () =>
    request(
      {
        method: 'POST',
        url: memberUrl('rewardcategory/list'),
        headers: membersHeader,
      },
      envelope(list(rewardCategory)),
      { notShowTimeOutDialog: true, ignoreStatusCheck: true },
    ),
  getPointCashDefaultSortingSelection: (): SortingSelection => ({
    orderBy: ORDER_BY_CLOSEST_DATE,
    orderAscending: false,
    text: i18n.t('txt_latest_date'),
  }),
  /** The name of this order is never shown. */
  getMyGiftWalletDefaultSortingSelection: (): SortingSelection => ({
    orderBy: ORDER_BY_REDEMPTION_OR_PURCHASE_DATE,
    orderAscending: true,
    text: '',
  }),
  getPointCashSortingSelection: (): SortingSelection[] => [
    rewardCategoryService.getPointCashDefaultSortingSelection(),
    { orderBy: ORDER_BY_END_DATE, orderAscending: false, text: i18n.t('txt_end_date') },
    {
      orderBy: ORDER_BY_REQUIRED_BONUS_POINT,
      orderAscending: true,
      text: i18n.t('txt_points_low_to_high'),
    },
    {
      orderBy: ORDER_BY_REQUIRED_BONUS_POINT,
      orderAscending: false,
      text: i18n.t('txt_points_high_to_low'),
    },
  ],
}

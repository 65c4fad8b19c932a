import type { Records } from '@/core/database/records'
import { trackPageView } from '@/core/reports/tracking'
import { createFormReports, describeRestaurant } from '../forms/formReports'
import { reportShop } from '../shop/reportShop'

export const bookingReports = {
  ...createFormReports('bookingtable'),
  open(restaurant: Records['Dining'], shopId: number) {
    reportShop('Bookingtable_details', shopId)
    trackPageView('booking_table_details', {
      ...describeRestaurant(restaurant),
      mallId: restaurant.mall_id,
      'merchant.merchantID': shopId,
    })
  },
}

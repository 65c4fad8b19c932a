import type { Records } from '@/core/database/records'
import { trackPageView } from '@/core/reports/tracking'
import { DINING_BOOK_TABLE, DINING_DIRECTORY, type DiningType } from '../diningTypes'
import { createFormReports, describeRestaurant } from '../forms/formReports'
import { reportShop } from '../shop/reportShop'

const eventsByList: { [List in DiningType]?: string } = {
  [DINING_BOOK_TABLE]: 'Bookingtable_details',
  [DINING_DIRECTORY]: 'Directory_details',
}

export const ticketReports = {
  ...createFormReports('queue_details'),
  open(restaurant: Records['Dining'], shopId: number, diningType: DiningType) {
    reportShop(eventsByList[diningType] ?? 'Queue_details', shopId)
    trackPageView('queue_details', describeRestaurant(restaurant))
  },
}

import type { Records } from '@/core/database/records'
import { FirebaseService } from '@/core/reports/analytics'
import { trackClick, trackPageView } from '@/core/reports/tracking'
import { getMemberId } from '@/core/session/session'
import { store } from '@/core/state'
import type { ShareTracker } from '@/ui/display/ShareButton'
import { DINING_BOOK_TABLE, DINING_DIRECTORY, type DiningType } from '../diningTypes'
import { reportShop } from '../directory/reportShop'
import { getMerchantName } from '../forms/formShop'

type Restaurant = Records['Dining']

const eventsByList: { [List in DiningType]?: string } = {
  [DINING_BOOK_TABLE]: 'Bookingtable_details',
  [DINING_DIRECTORY]: 'Directory_details',
}

const describe = (restaurant: Restaurant) => ({
  mallId: store.getState().details.selectedMall,
  'merchant.merchantID': restaurant.mall_id,
  'merchant.merchantName': getMerchantName(restaurant),
})

const toLetter = (isTrue: boolean) => (isTrue ? 'Y' : 'N')

type Submission = {
  quantity: number
  hasReminder: boolean
  selectedPrefAny: boolean
  selectedPrefList: readonly unknown[]
}

/** What the form of a queue reports. */
export const ticketReports = {
  open(restaurant: Restaurant, shopId: number, diningType: DiningType) {
    reportShop(eventsByList[diningType] ?? 'Queue_details', shopId)
    trackPageView('queue_details', describe(restaurant))
  },
  call(restaurant: Restaurant, shopId: number) {
    trackClick('queue_details_phone_click', describe(restaurant))
    reportShop('queue_details_phone', shopId)
  },
  submit(restaurant: Restaurant, shopId: number, submission: Submission) {
    const { quantity, selectedPrefAny, selectedPrefList } = submission
    const remind = toLetter(submission.hasReminder)
    const details = [getMemberId(), shopId, quantity, remind, toLetter(selectedPrefAny)]
    FirebaseService.logEvent('queue_details_submit', details.map(String).join('_'))
    trackClick('queue_details_submit_click', {
      ...describe(restaurant),
      'user.numberofPeopleQueue': quantity,
      'content.remindticket': remind,
      'content.preference': toLetter(selectedPrefList.length > 1),
    })
  },
}

export const trackTicketShare: ShareTracker = (_memberId, mallName, mallId, shopId, shopName) =>
  trackClick('queue_details_share_click', {
    'content.mallName': mallName,
    'content.mallId': mallId,
    'merchant.merchantID': shopId,
    'merchant.merchantName': shopName,
  })

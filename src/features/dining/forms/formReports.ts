import type { Records } from '@/core/database/records'
import { FirebaseService } from '@/core/reports/analytics'
import { trackClick } from '@/core/reports/tracking'
import { getMemberId } from '@/core/session/session'
import { store } from '@/core/state'
import type { ShareTracker } from '@/ui/display/ShareButton'
import { reportShop } from '../shop/reportShop'
import { getMerchantName } from './formShop'

type Restaurant = Records['Dining']

export const describeRestaurant = (restaurant: Restaurant) => ({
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

export const createFormReports = (form: 'queue_details' | 'bookingtable') => ({
  call(restaurant: Restaurant, shopId: number) {
    trackClick(`${form}_phone_click`, describeRestaurant(restaurant))
    reportShop(`${form}_phone`, shopId)
  },
  submit(restaurant: Restaurant, shopId: number, submission: Submission) {
    const { quantity, selectedPrefAny, selectedPrefList } = submission
    const remind = toLetter(submission.hasReminder)
    const details = [getMemberId(), shopId, quantity, remind, toLetter(selectedPrefAny)]
    FirebaseService.logEvent(`${form}_submit`, details.map(String).join('_'))
    trackClick(`${form}_submit_click`, {
      ...describeRestaurant(restaurant),
      'user.numberofPeopleQueue': quantity,
      'content.remindticket': remind,
      'content.preference': toLetter(selectedPrefList.length > 1),
    })
  },
  share(...[, mallName, mallId, shopId, shopName]: Parameters<ShareTracker>) {
    trackClick(`${form}_share_click`, {
      'content.mallName': mallName,
      'content.mallId': mallId,
      'merchant.merchantID': shopId,
      'merchant.merchantName': shopName,
    })
  },
})

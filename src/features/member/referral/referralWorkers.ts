import { requestWorker } from '@/core/requestWorker'
import { createDateObjFromString } from '@/core/values/dateWindows'
import { type Referral, referral } from './referralActions'
import { type ReferralFile, referralService } from './referralService'

const toReferral = ({ link, onlineDate, offlineDate }: ReferralFile): Referral => ({
  link,
  onlineDate: createDateObjFromString(onlineDate),
  offlineDate: createDateObjFromString(offlineDate),
})

export const referralWorkers = [
  requestWorker('question', referral, () => referralService.fetchReferral(), {
    read: toReferral,
  }),
]

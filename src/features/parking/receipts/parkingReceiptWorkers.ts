import { requestWorker } from '@/core/requestWorker'
import { getOrderedGiftList } from '@/features/parking/rules/parkingGifts'
import { spendingGiftList } from './parkingReceiptUploadActions'

const loadService = async () =>
  (await import('@/features/parking/service/parkingService')).parkingService

export const parkingGiftListWorkers = [
  requestWorker(
    spendingGiftList,
    async ({ payload: { mallId, token } }) =>
      (await loadService()).getGiftList({ mallId, token: token ?? '', redeemType: 'S' }),
    {
      read: ({ content }) => getOrderedGiftList(content ?? {}),
      // The next car may stand in another mall.
      onlyLatest: true,
      anyStatus: true,
    },
  ),
]

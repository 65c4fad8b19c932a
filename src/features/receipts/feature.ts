import type { Feature } from '@/core/feature'
import { emptiedAtLogout } from '@/core/session/memberSlice'
import { allTabs } from '@/core/stacks'
import { lazyScreen } from '@/ui/lazyScreen'
import { memberReceiptImageReducer } from './upload/memberReceiptImageReducer'
import { memberReceiptSpendingReducer } from './upload/memberReceiptSpendingReducer'
import { memberShopListInfoReducer } from './upload/memberShopListInfoReducer'
import {
  memberReceiptImageWorkers,
  memberReceiptSpendingWorkers,
  memberShopListInfoWorkers,
} from './upload/receiptUploadWorkers'

export const receipts = {
  reducers: {
    memberShopListInfo: memberShopListInfoReducer,
    memberReceiptImage: emptiedAtLogout(memberReceiptImageReducer),
    memberReceiptSpending: emptiedAtLogout(memberReceiptSpendingReducer),
  },
  workers: {
    memberShopListInfo: memberShopListInfoWorkers,
    memberReceiptImage: memberReceiptImageWorkers,
    memberReceiptSpending: memberReceiptSpendingWorkers,
  },
  routes: {
    Receipt: {
      screen: lazyScreen(() => import('./ReceiptScreen'), 'ReceiptScreen'),
      stacks: allTabs,
    },
  },
} satisfies Feature

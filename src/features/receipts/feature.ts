import type { Feature } from '@/core/feature'
import { emptiedAtLogout } from '@/core/session/memberSlice'
import { allTabs } from '@/core/stacks'
import { lazyScreen } from '@/ui/lazyScreen'
import { receiptMemoryWorkers } from './receiptMemory/receiptMemoryWorkers'
import { receiptStatusReducer } from './status/receiptStatusReducer'
import { receiptStatusWorkers } from './status/receiptStatusWorkers'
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
    receiptStatus: emptiedAtLogout(receiptStatusReducer),
  },
  workers: {
    memberShopListInfo: memberShopListInfoWorkers,
    memberReceiptImage: memberReceiptImageWorkers,
    memberReceiptSpending: [...memberReceiptSpendingWorkers, ...receiptMemoryWorkers],
    receiptStatus: receiptStatusWorkers,
  },
  routes: {
    Receipt: {
      screen: lazyScreen(() => import('./ReceiptScreen'), 'ReceiptScreen'),
      stacks: allTabs,
    },
    ReceiptFilter: {
      screen: lazyScreen(() => import('./status/ReceiptFilterScreen'), 'ReceiptFilterScreen'),
      stacks: ['ModalReceiptFilterStack'],
    },
    Camera: {
      screen: lazyScreen(() => import('./capture/CameraScreen'), 'CameraScreen'),
      stacks: allTabs,
    },
    CameraNew: {
      screen: lazyScreen(() => import('./capture/CameraNewScreen'), 'CameraNewScreen'),
      stacks: allTabs,
    },
    WixPhotoGallery: {
      screen: lazyScreen(() => import('./capture/WixPhotoGalleryScreen'), 'WixPhotoGalleryScreen'),
      stacks: allTabs,
    },
    WixPhotoGalleryIOS: {
      screen: lazyScreen(
        () => import('./capture/WixPhotoGalleryIOSScreen'),
        'WixPhotoGalleryIOSScreen',
      ),
      stacks: allTabs,
    },
    ImagePreview: {
      screen: lazyScreen(() => import('./capture/ImagePreviewScreen'), 'ImagePreviewScreen'),
      stacks: allTabs,
    },
    UploadReceiptTutorial: {
      screen: lazyScreen(
        () => import('./pages/UploadReceiptTutorialScreen'),
        'UploadReceiptTutorialScreen',
      ),
      stacks: allTabs,
    },
    UploadReceiptThankYou: {
      screen: lazyScreen(
        () => import('./pages/UploadReceiptThankYouScreen'),
        'UploadReceiptThankYouScreen',
      ),
      stacks: allTabs,
      tabBarIn: allTabs,
    },
    UploadReceiptResult: {
      screen: lazyScreen(
        () => import('./pages/UploadReceiptResultScreen'),
        'UploadReceiptResultScreen',
      ),
      stacks: allTabs,
    },
    UploadReceiptResetConfirm: {
      screen: lazyScreen(
        () => import('./pages/UploadReceiptResetConfirmScreen'),
        'UploadReceiptResetConfirmScreen',
      ),
      stacks: allTabs,
    },
    UploadReceiptAmountConfirm: {
      screen: lazyScreen(
        () => import('./pages/UploadReceiptAmountConfirmScreen'),
        'UploadReceiptAmountConfirmScreen',
      ),
      stacks: allTabs,
    },
  },
} satisfies Feature

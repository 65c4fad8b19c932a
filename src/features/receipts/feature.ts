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
    },
    ReceiptFilter: {
      screen: lazyScreen(() => import('./status/ReceiptFilterScreen'), 'ReceiptFilterScreen'),
      stacks: ['ModalReceiptFilterStack'],
    },
    Camera: {
      screen: lazyScreen(() => import('./capture/CameraScreen'), 'CameraScreen'),
    },
    CameraNew: {
      screen: lazyScreen(() => import('./capture/CameraNewScreen'), 'CameraNewScreen'),
    },
    WixPhotoGallery: {
      screen: lazyScreen(() => import('./capture/WixPhotoGalleryScreen'), 'WixPhotoGalleryScreen'),
    },
    WixPhotoGalleryIOS: {
      screen: lazyScreen(
        () => import('./capture/WixPhotoGalleryIOSScreen'),
        'WixPhotoGalleryIOSScreen',
      ),
    },
    ImagePreview: {
      screen: lazyScreen(() => import('./capture/ImagePreviewScreen'), 'ImagePreviewScreen'),
    },
    UploadReceiptTutorial: {
      screen: lazyScreen(
        () => import('./pages/UploadReceiptTutorialScreen'),
        'UploadReceiptTutorialScreen',
      ),
    },
    UploadReceiptThankYou: {
      screen: lazyScreen(
        () => import('./pages/UploadReceiptThankYouScreen'),
        'UploadReceiptThankYouScreen',
      ),
      tabBarIn: allTabs,
    },
    UploadReceiptResult: {
      screen: lazyScreen(
        () => import('./pages/UploadReceiptResultScreen'),
        'UploadReceiptResultScreen',
      ),
    },
    UploadReceiptResetConfirm: {
      screen: lazyScreen(
        () => import('./pages/UploadReceiptResetConfirmScreen'),
        'UploadReceiptResetConfirmScreen',
      ),
    },
    UploadReceiptAmountConfirm: {
      screen: lazyScreen(
        () => import('./pages/UploadReceiptAmountConfirmScreen'),
        'UploadReceiptAmountConfirmScreen',
      ),
    },
  },
} satisfies Feature

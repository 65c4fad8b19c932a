import type { Feature } from '@/core/feature'
import { lazyScreen } from '@/ui/lazyScreen'
import { earnReducer, earnWorkers } from './earn/earnPage'
import { bookmarkedOffersReducer } from './mallOffers/bookmarkedOffersReducer'
import { offerDetailReducer } from './mallOffers/offerDetailReducer'
import { offersReducer } from './mallOffers/offersReducer'
import { bookmarkedOfferWorkers, offerDetailWorkers, offerWorkers } from './mallOffers/offerWorkers'
import { bookmarkedMerchantOffersReducer } from './merchants/bookmarkedMerchantOffersReducer'
import { merchantOfferDetailReducer } from './merchants/merchantOfferDetailReducer'
import { merchantOffersReducer } from './merchants/merchantOffersReducer'
import {
  bookmarkedMerchantOfferWorkers,
  merchantOfferDetailWorkers,
  merchantOfferWorkers,
} from './merchants/merchantOfferWorkers'
import { whatsOnReducer, whatsOnWorkers } from './whatsOn/whatsOnPage'

export const offers = {
  reducers: {
    bookmarkedMerchantOffers: bookmarkedMerchantOffersReducer,
    bookmarkedOffers: bookmarkedOffersReducer,
    earns: earnReducer,
    memberWhatsOn: whatsOnReducer,
    merchantOfferDetail: merchantOfferDetailReducer,
    merchantOffers: merchantOffersReducer,
    offerDetail: offerDetailReducer,
    offers: offersReducer,
  },
  workers: {
    bookmarkedMerchantOffers: bookmarkedMerchantOfferWorkers,
    bookmarkedOffers: bookmarkedOfferWorkers,
    earns: earnWorkers,
    memberWhatsOn: whatsOnWorkers,
    merchantOfferDetail: merchantOfferDetailWorkers,
    merchantOffers: merchantOfferWorkers,
    offerDetail: offerDetailWorkers,
    offers: offerWorkers,
  },
  routes: {
    Offers: {
      screen: lazyScreen(() => import('./mallOffers/OffersScreen'), 'OffersScreen'),
      stacks: ['HomeStack', 'MemberStack'],
      tabBarIn: ['HomeStack', 'MemberStack'],
    },
    OfferDetail: {
      screen: lazyScreen(() => import('./mallOffers/OfferDetailScreen'), 'OfferDetailScreen'),
      stacks: ['HomeStack', 'MemberStack'],
    },
    MerchantOffer: {
      screen: lazyScreen(() => import('./merchants/MerchantOffersScreen'), 'MerchantOffersScreen'),
      stacks: ['HomeStack', 'MemberStack'],
      tabBarIn: ['HomeStack', 'MemberStack'],
    },
    MerchantOfferDetail: {
      screen: lazyScreen(
        () => import('./merchants/MerchantOfferDetailScreen'),
        'MerchantOfferDetailScreen',
      ),
      stacks: ['HomeStack', 'MemberStack'],
    },
    WhatsOnDetail: {
      screen: lazyScreen(() => import('./whatsOn/WhatsOnDetailScreen'), 'WhatsOnDetailScreen'),
      stacks: ['HomeStack'],
    },
    EarnDetail: {
      screen: lazyScreen(() => import('./earn/EarnDetailScreen'), 'EarnDetailScreen'),
      stacks: ['UploadReceiptStack'],
      tabBarIn: ['UploadReceiptStack'],
    },
    YearRoundOffer: {
      screen: lazyScreen(() => import('./yearRound/YearRoundOfferScreen'), 'YearRoundOfferScreen'),
      stacks: ['HomeStack', 'MemberStack'],
      tabBarIn: ['HomeStack', 'MemberStack'],
    },
    BirthdayOffer: {
      screen: lazyScreen(() => import('./yearRound/BirthdayOfferScreen'), 'BirthdayOfferScreen'),
      stacks: ['HomeStack', 'MemberStack', 'UploadReceiptStack'],
      tabBarIn: ['MemberStack'],
    },
    WelcomeOffer: {
      screen: lazyScreen(() => import('./yearRound/WelcomeOfferScreen'), 'WelcomeOfferScreen'),
      stacks: ['HomeStack', 'MemberStack', 'UploadReceiptStack'],
      tabBarIn: ['MemberStack'],
    },
  },
} satisfies Feature

import type { Feature } from '@/core/feature'
import { allTabs } from '@/core/stacks'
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
      tabBarIn: allTabs,
    },
    OfferDetail: {
      screen: lazyScreen(() => import('./mallOffers/OfferDetailScreen'), 'OfferDetailScreen'),
    },
    MerchantOffer: {
      screen: lazyScreen(() => import('./merchants/MerchantOffersScreen'), 'MerchantOffersScreen'),
      tabBarIn: allTabs,
    },
    MerchantOfferDetail: {
      screen: lazyScreen(
        () => import('./merchants/MerchantOfferDetailScreen'),
        'MerchantOfferDetailScreen',
      ),
    },
    WhatsOnDetail: {
      screen: lazyScreen(() => import('./whatsOn/WhatsOnDetailScreen'), 'WhatsOnDetailScreen'),
    },
    EarnDetail: {
      screen: lazyScreen(() => import('./earn/EarnDetailScreen'), 'EarnDetailScreen'),
      tabBarIn: allTabs,
    },
    YearRoundOffer: {
      screen: lazyScreen(() => import('./yearRound/YearRoundOfferScreen'), 'YearRoundOfferScreen'),
      tabBarIn: allTabs,
    },
    BirthdayOffer: {
      screen: lazyScreen(() => import('./yearRound/BirthdayOfferScreen'), 'BirthdayOfferScreen'),
      tabBarIn: ['MemberStack'],
    },
    WelcomeOffer: {
      screen: lazyScreen(() => import('./yearRound/WelcomeOfferScreen'), 'WelcomeOfferScreen'),
      tabBarIn: ['MemberStack'],
    },
  },
} satisfies Feature

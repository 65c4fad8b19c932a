import type { Feature } from '@/core/feature'
import { emptiedAtLogout } from '@/core/session/memberSlice'
import { lazyScreen } from '@/ui/lazyScreen'
import { cardDetailReducer } from './cards/cardDetailReducer'
import { cardDetailWorkers, paymentInfoWorkers } from './cards/cardWorkers'
import { paymentInfoReducer } from './cards/paymentInfoReducer'
import { weChatPaymentReducer } from './parkingFee/weChatPaymentReducer'
import { weChatPaymentWorkers } from './parkingFee/weChatPaymentWorkers'
import { walletRoutes } from './wallet/walletRoutes'

export const payment = {
  reducers: {
    myPaymentWalletCardDetail: emptiedAtLogout(cardDetailReducer),
    paymentInfo: emptiedAtLogout(paymentInfoReducer),
    weChatPayment: emptiedAtLogout(weChatPaymentReducer),
  },
  workers: {
    myPaymentWalletCardDetail: cardDetailWorkers,
    paymentInfo: paymentInfoWorkers,
    weChatPayment: weChatPaymentWorkers,
  },
  routes: {
    OnlinePayment: {
      screen: lazyScreen(() => import('./parkingFee/OnlinePaymentScreen'), 'OnlinePaymentScreen'),
      options: { gestureEnabled: false },
    },
    OnlinePaymentSelectPage: {
      screen: lazyScreen(
        () => import('./parkingFee/OnlinePaymentSelectScreen'),
        'OnlinePaymentSelectScreen',
      ),
      options: { gestureEnabled: false },
    },
    PaymentGatewayWebview: {
      screen: lazyScreen(
        () => import('./gateway/PaymentGatewayWebviewScreen'),
        'PaymentGatewayWebviewScreen',
      ),
    },
    PaymentMethodSelectCreditCardPage: {
      screen: lazyScreen(
        () => import('./methods/PaymentMethodSelectCreditCardScreen'),
        'PaymentMethodSelectCreditCardScreen',
        {
          loadNext: () =>
            Promise.all([
              import('./gateway/PaymentGatewayWebviewScreen'),
              import('./gateway/PaymentResponseScreen'),
            ]),
        },
      ),
    },
    PaymentMethodSelectPage: {
      screen: lazyScreen(
        () => import('./methods/PaymentMethodSelectScreen'),
        'PaymentMethodSelectScreen',
      ),
    },
    PaymentResponsePage: {
      screen: lazyScreen(() => import('./gateway/PaymentResponseScreen'), 'PaymentResponseScreen'),
    },
    ...walletRoutes,
  },
} satisfies Feature

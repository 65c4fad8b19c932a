import type { ImageSourcePropType as Picture } from 'react-native'
import type { TextKey } from '@/core/language/i18n'

type Kind = 'card' | 'wallet' | 'octopus' | 'movieTicket' | 'other' | 'eps'

export type PaymentMethod = {
  kind: Kind
  icon: Picture
  /** The member service's number for this payment method. */
  paymentTypeId: number
  /** The name, if it is the same in every language; otherwise `label` is used. */
  brand?: string
  label?: TextKey
  /** The name in the reports. */
  cardType?: string
}

/** The payment methods. The form identifies them by their position in this list. */
export const paymentMethods: readonly PaymentMethod[] = [
  {
    kind: 'card',
    brand: 'Visa',
    cardType: 'VISA',
    paymentTypeId: 106000002,
    icon: require('@/assets/images/visa.png') as Picture,
  },
  {
    kind: 'card',
    brand: 'Mastercard',
    cardType: 'MASTER_CARD',
    paymentTypeId: 1000000085,
    icon: require('@/assets/images/mastercard.png') as Picture,
  },
  {
    kind: 'card',
    brand: 'UnionPay',
    cardType: 'UNIONPAY',
    paymentTypeId: 1000000118,
    icon: require('@/assets/images/unionpay.png') as Picture,
  },
  {
    kind: 'card',
    brand: 'American Express',
    cardType: 'AMERICA_EXPRESS',
    paymentTypeId: 1000000364,
    icon: require('@/assets/images/americanexpress.png') as Picture,
  },
  {
    kind: 'wallet',
    brand: 'Apple Pay',
    cardType: 'APPLE_PAY',
    paymentTypeId: 1000000366,
    icon: require('@/assets/images/applepay.png') as Picture,
  },
  {
    kind: 'wallet',
    brand: 'WeChat Pay',
    cardType: 'WECHAT_PAY',
    paymentTypeId: 1000000086,
    icon: require('@/assets/images/wechatpay.png') as Picture,
  },
  {
    kind: 'wallet',
    brand: 'UnionPay QuickPass',
    cardType: 'UNIONPAY_QUICKPASS',
    paymentTypeId: 1000000371,
    icon: require('@/assets/images/unionpay_quickpass.png') as Picture,
  },
  {
    kind: 'wallet',
    brand: 'Alipay',
    cardType: 'ALIPAY',
    paymentTypeId: 1000000087,
    icon: require('@/assets/images/alipay.png') as Picture,
  },
  {
    kind: 'wallet',
    brand: 'Google Pay',
    cardType: 'GOOGLE_PAY',
    paymentTypeId: 1000000367,
    icon: require('@/assets/images/googlepay.png') as Picture,
  },
  {
    kind: 'wallet',
    brand: 'Samsung Pay',
    cardType: 'SAMSUNG_PAY',
    paymentTypeId: 1000000368,
    icon: require('@/assets/images/samsungpay.png') as Picture,
  },
  {
    kind: 'wallet',
    brand: 'Tap & Go',
    cardType: 'TAP_AND_GO',
    paymentTypeId: 1000000369,
    icon: require('@/assets/images/tapngo.png') as Picture,
  },
  {
    kind: 'wallet',
    brand: 'TNG',
    cardType: 'TNG_WALLET',
    paymentTypeId: 1000000370,
    icon: require('@/assets/images/tng.png') as Picture,
  },
  {
    kind: 'octopus',
    label: 'txt_receipt_octopus_card',
    cardType: 'Octopus',
    paymentTypeId: 106000003,
    icon: require('@/assets/images/octopus.png') as Picture,
  },
  {
    kind: 'movieTicket',
    label: 'txt_receipt_cinema',
    paymentTypeId: 106000001,
    icon: require('@/assets/images/icon_loading_app_page_ticket.png') as Picture,
  },
  {
    kind: 'other',
    label: 'txt_receipt_other',
    paymentTypeId: 106000001,
    icon: require('@/assets/images/card_icon.png') as Picture,
  },
  {
    kind: 'eps',
    brand: 'EPS',
    cardType: 'EPS',
    paymentTypeId: 106000005,
    icon: require('@/assets/images/eps.png') as Picture,
  },
]

/** Whether the receipt itself serves as the payment slip. */
export const needsNoSlip = ({ kind }: PaymentMethod) => kind === 'octopus' || kind === 'movieTicket'

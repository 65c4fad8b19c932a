import type { ImageSourcePropType as Picture } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { cardBrands } from '@/features/cards/gateway/paymentMethodTypes'

/** The types of cards that open the gates. Their numbers in the car parks' services start with 1. */
export const cardTypes = [
  {
    icon: require('@/assets/images/icon_register_card_oct_off.png') as Picture,
    activeIcon: require('@/assets/images/icon_register_card_oct_on.png') as Picture,
    getLabel: () => i18n.t('txt_receipt_octopus_card'),
  },
  {
    icon: require('@/assets/images/icon_register_card_credit_off.png') as Picture,
    activeIcon: require('@/assets/images/icon_register_card_credit_on.png') as Picture,
    getLabel: () => `${cardBrands[1]}, ${cardBrands[2]}`,
  },
  {
    icon: require('@/assets/images/icon_register_card_union_off.png') as Picture,
    activeIcon: require('@/assets/images/icon_register_card_union_on.png') as Picture,
    getLabel: () => cardBrands[3],
  },
]

export const OCTOPUS_INDEX = 0

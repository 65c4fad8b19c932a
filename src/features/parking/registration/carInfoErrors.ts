import { i18n } from '@/core/language/i18n'

const OCTOPUS = 1

type CarInfo = {
  lpn: string
  cardType: number
  /** Null, like the next field, if nothing is typed. */
  cardNo: string | null
  /** Used to check the number: the check digit of an Octopus card, or the typed digits of a bank card. */
  valueValidating: string | null
  termsConditionChecked: boolean
}

export function octopusRegisterCheck(cardNo: string, checkDigit: string): boolean {
  if (!/^\d+$/.test(cardNo)) return false
  const sum = [...cardNo].reverse().reduce((total, digit, place) => {
    const value = Number(digit) * (place % 2 === 0 ? 1 : 2)
    return total + (value > 9 ? value - 9 : value)
  }, 0)
  return checkDigit === String((10 - (sum % 10)) % 10)
}

function findCardNoError({ cardType, cardNo, valueValidating }: CarInfo) {
  if (cardType === OCTOPUS) {
    if (!valueValidating || !cardNo || cardNo.length < 8) {
      return i18n.t('txt_parking_registration_octopus_card_input_error')
    }
    return octopusRegisterCheck(cardNo, valueValidating)
      ? null
      : i18n.t('txt_parking_registration_invalid_octopus_card_input')
  }
  if (!valueValidating || valueValidating.length < 10) {
    return i18n.t('txt_parking_registration_non_octopus_card_input_error')
  }
  return /^\d+$/.test(valueValidating)
    ? null
    : i18n.t('txt_parking_registration_non_numeric_card_input_error')
}

function findPlateError(lpn: string) {
  if (lpn === '') return i18n.t('txt_lpn_input_empty_error')
  return /^[\w.-]+$/.test(lpn) ? null : i18n.t('txt_lpn_input_valid_error')
}

/** All errors of the form; null for a valid field. */
export const getInputErrors = (carInfo: CarInfo) => ({
  termsAgreementErrorText: carInfo.termsConditionChecked
    ? null
    : i18n.t('txt_agree_terms_conditions'),
  cardNoErrorText: findCardNoError(carInfo),
  lpnErrorText: findPlateError(carInfo.lpn),
})

export type InputErrors = ReturnType<typeof getInputErrors>

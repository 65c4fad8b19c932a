import { i18n } from '@/core/language/i18n'
import type { Salutation } from '@/core/language/translations/lists'

export function getSalutationByIndex(
  entries: readonly Salutation[],
  value: string | number | null | undefined,
): string | undefined {
  return entries.find(entry => entry.value === String(value))?.name
}

export function getSortedSalutation(): Salutation[] {
  return i18n.t('txt_salute').sort((one, other) => Number(one.value) - Number(other.value))
}

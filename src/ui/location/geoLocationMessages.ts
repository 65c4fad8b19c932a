import { Platform } from 'react-native'
import { i18n } from '@/core/language/i18n'

/** The message for a position that could not be found, by the code of the error. */
export function getGeoLocationErrMsg(
  error: { code?: number } | null | undefined,
  title?: string | null,
  message?: string | null,
): { title: string; msg: string } {
  return { title: title || i18n.t('err_geoloc_title'), msg: textFor(error?.code, message) }
}

function textFor(code: number | undefined, message?: string | null): string {
  if (code === 2) return i18n.t('err_geoloc_2')
  if (code === 3) return i18n.t('err_geoloc_3')
  if (code === 4) {
    return i18n.t(Platform.OS === 'ios' ? 'err_geoloc_4_ios' : 'err_geoloc_4_android')
  }
  return message || i18n.t('err_geoloc_1')
}

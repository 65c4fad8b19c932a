import type { LangText } from '@/core/database/records'
import { i18n } from '@/core/language/i18n'

/** The partners whose apps may ask who a member is, by app id. */
export const ssoPartnerAppNames: Record<string, LangText> = {
  TAPP1: { en: 'Harlune Hotel', tc: '海弦酒店', sc: '海弦酒店' },
  TAPP2: { en: 'Vesk Cinema', tc: '維仕戲院', sc: '维仕影院' },
  TAPP3: { en: 'Qelo Homes', tc: 'Qelo 住宅', sc: 'Qelo 住宅' },
  TAPP4: { en: 'Qelo Offices', tc: 'Qelo 商廈', sc: 'Qelo 写字楼' },
  TAPP5: { en: 'Qelo Parking', tc: 'Qelo 泊車', sc: 'Qelo 停车' },
  TAPP6: { en: 'Qelo Market', tc: 'Qelo 街市', sc: 'Qelo 菜市场' },
  TAPP7: { en: 'Qelo Sports Club', tc: 'Qelo 體育會', sc: 'Qelo 体育会' },
  TAPP8: { en: 'Qelo Kids', tc: 'Qelo 兒童天地', sc: 'Qelo 儿童天地' },
  TAPP9: { en: 'Qelo Care', tc: 'Qelo 關愛', sc: 'Qelo 关爱' },
}

export function getPartnerName(appId: string): string | undefined {
  const [, name] = Object.entries(ssoPartnerAppNames).find(([id]) => id === appId) ?? []
  return name?.[i18n.locale]
}

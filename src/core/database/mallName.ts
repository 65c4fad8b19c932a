import { getInfoByLanguageObj } from '@/core/language/i18nHelpers'
import { localDatabase } from './localDatabase'

/** The mall's name in the interface language, or an empty text if the mall is not stored. */
export function getMallNameByMallId(mallId: number): string {
  return getInfoByLanguageObj(localDatabase.current().objectForPrimaryKey('Mall', mallId)?.mallName)
}

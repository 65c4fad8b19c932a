import { useEffect, useEffectEvent } from 'react'
import { getLongLanguageCode } from '@/core/language/languageCodes'
import { useLanguage } from '@/core/language/useLanguage'
import { eventDBHelper } from './records/eventDBHelper'

/**
 * For pages that show events of the programme as they are stored: has those of the malls loaded in the
 * language of the moment, and calls back when they have come.
 */
export function useTranslatedEvents(findMalls: () => readonly number[], onLoaded: () => void) {
  const language = useLanguage()
  const translate = useEffectEvent(async () => {
    const vipLanguage = getLongLanguageCode(language)
    if (await eventDBHelper.translatePremiumEvents(findMalls(), vipLanguage)) onLoaded()
  })
  useEffect(() => void translate(), [language])
}

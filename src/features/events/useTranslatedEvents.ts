import { useEffect, useEffectEvent } from 'react'
import { getLongLanguageCode } from '@/core/language/languageCodes'
import { useLanguage } from '@/core/language/useLanguage'
import { eventDBHelper } from './records/eventDBHelper'

/**
 * For pages that show events of the programme as they are stored: has those of the malls loaded in the
 * language of the moment.
 */
export function useTranslatedEvents(findMalls: () => readonly number[]) {
  const language = useLanguage()
  const translate = useEffectEvent(() =>
    eventDBHelper.translatePremiumEvents(findMalls(), getLongLanguageCode(language)),
  )
  useEffect(() => void translate(), [language])
}

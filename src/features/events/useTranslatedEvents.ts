import { useEffect, useEffectEvent } from 'react'
import { getLongLanguageCode } from '@/core/language/languageCodes'
import { useLanguage } from '@/core/language/useLanguage'
import { eventDBHelper } from './records/eventDBHelper'

/**
 * For pages that show stored events of the programme: loads those of the malls again in the current language.
 */
export function useTranslatedEvents(findMalls: () => readonly number[]) {
  const language = useLanguage()
  const translate = useEffectEvent(() =>
    eventDBHelper.translatePremiumEvents(findMalls(), getLongLanguageCode(language)),
  )
  useEffect(() => void translate(), [language])
}

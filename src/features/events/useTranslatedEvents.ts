import { useEffect, useEffectEvent } from 'react'
import { getLongLanguageCode } from '@/core/language/languageCodes'
import { useLanguage } from '@/core/language/useLanguage'
import { eventDBHelper } from './records/eventDBHelper'

/** Loads the stored events of the programme again if they are in another language. */
export function useTranslatedEvents(findMalls: () => readonly number[]) {
  const language = useLanguage()
  const translate = useEffectEvent(() =>
    eventDBHelper.translatePremiumEvents(findMalls(), getLongLanguageCode(language)),
  )
  useEffect(() => void translate(), [language])
}

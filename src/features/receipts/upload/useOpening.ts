import { useNavigation } from '@react-navigation/native'
import { useEffect, useEffectEvent } from 'react'
import { NavigationService, type ScreenProps } from '@/core/navigation'
import { logFailure } from '@/core/reports/reportFailure'
import { getStorage, setStorageText } from '@/core/settings/storage'
import { storageKeys } from '@/core/settings/storageKeys'
import { whenInFront } from '@/core/whenInFront'

/**
 * A new form starts with the guideline, unless the member has skipped it, or with the question for a photo.
 */
export type Opening = 'guideline' | 'question' | null

/** In milliseconds: a new screen or a closing dialog needs a moment. */
export const SETTLING_TIME = 300

const { NEVER_SHOW_UPLOAD_RECEIPT_GUIDELINE } = storageKeys

export function useOpening(opening: Opening, askForReceipt: () => void) {
  const navigation = useNavigation<ScreenProps<'Receipt'>['navigation']>()

  /** The second of two quick taps would also close the form. */
  const isGuidelineClosed = () => navigation.isFocused()

  function disableGuideline(isNeverShown: boolean) {
    if (isGuidelineClosed()) return
    setStorageText(NEVER_SHOW_UPLOAD_RECEIPT_GUIDELINE, String(isNeverShown)).catch(
      logFailure('The choice about the guideline was not stored'),
    )
    NavigationService.goBack()
    askForReceipt()
  }

  function disableGuidelineWithoutSaving() {
    if (!isGuidelineClosed()) NavigationService.goBack()
  }

  const begin = useEffectEvent(async () => {
    await whenInFront(navigation)
    const isKnown = (await getStorage(NEVER_SHOW_UPLOAD_RECEIPT_GUIDELINE)) === 'true'
    if (opening === 'question' || isKnown) return askForReceipt()
    navigation.navigate('UploadReceiptTutorial', {
      showNeverShowGuidelineButton: true,
      handleDisableGuideline: disableGuideline,
    })
  })
  useEffect(() => {
    if (!opening) return
    const timer = setTimeout(() => void begin(), SETTLING_TIME)
    return () => clearTimeout(timer)
  }, [opening])

  return {
    showGuideline: () =>
      navigation.navigate('UploadReceiptTutorial', {
        showNeverShowGuidelineButton: false,
        handleDisableGuideline: disableGuidelineWithoutSaving,
      }),
  }
}

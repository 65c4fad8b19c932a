import { useSyncExternalStore } from 'react'
import { i18n } from './i18n'

/** `lazyScreen` does this for whole screens, so only components inside `memo` need it. */
export const useLanguage = () => useSyncExternalStore(i18n.subscribe, () => i18n.locale)

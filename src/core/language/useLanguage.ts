import { useSyncExternalStore } from 'react'
import { i18n } from './i18n'

/**
 * The interface language, and a new drawing with each change of it. Screens have it from
 * `lazyScreen`; only what `memo` holds back from their drawing asks for it by itself.
 */
export const useLanguage = () => useSyncExternalStore(i18n.subscribe, () => i18n.locale)

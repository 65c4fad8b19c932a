import { useSyncExternalStore } from 'react'
import { i18n } from './i18n'

/**
 * The interface language; the component renders again when it changes. `lazyScreen` does this for whole
 * screens, so only components inside `memo` need it.
 */
export const useLanguage = () => useSyncExternalStore(i18n.subscribe, () => i18n.locale)

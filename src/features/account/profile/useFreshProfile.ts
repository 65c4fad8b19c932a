import { useFocusEffect } from '@react-navigation/native'
import { refreshHeldProfile } from './refreshProfile'

/** For pages on which points count: those for a receipt come while the member looks at something else. */
export const useFreshProfile = () => useFocusEffect(refreshHeldProfile)

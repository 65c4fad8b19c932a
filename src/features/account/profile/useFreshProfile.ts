import { useFocusEffect } from '@react-navigation/native'
import { refreshHeldProfile } from './refreshProfile'

/** For pages that show points, which may change while the member is on another page. */
export const useFreshProfile = () => useFocusEffect(refreshHeldProfile)

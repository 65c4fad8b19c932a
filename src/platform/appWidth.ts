import { Dimensions } from 'react-native'

/** The width of the app: on phones the width of the window. */
export const getAppWidth = () => Dimensions.get('window').width

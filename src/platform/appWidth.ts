import { Dimensions } from 'react-native'

/** How wide the app is drawn: on phones as wide as its window. */
export const getAppWidth = () => Dimensions.get('window').width

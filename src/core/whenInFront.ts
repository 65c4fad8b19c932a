import type { NavigationProp, ParamListBase } from '@react-navigation/native'

type Navigation = Pick<NavigationProp<ParamListBase>, 'isFocused' | 'addListener'>

/**
 * Waits until the screen is visible, or for ever if it was closed, so that the code after it does not run:
 *
 *     await answered(dispatch(booking.request(seats)))
 *     await whenInFront(navigation)
 *     navigation.navigate('Booked')
 */
export function whenInFront(navigation: Navigation): Promise<void> {
  return new Promise(resolve => {
    if (navigation.isFocused()) return resolve()
    const stop = navigation.addListener('focus', () => {
      stop()
      resolve()
    })
  })
}

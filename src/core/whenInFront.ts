import type { NavigationProp, ParamListBase } from '@react-navigation/native'

type Navigation = Pick<NavigationProp<ParamListBase>, 'isFocused' | 'addListener'>

/**
 * Waits until the screen is visible, before it opens another page after some work: a message or a link may
 * have covered it meanwhile. If the screen itself has been closed, this never resolves, so the code after
 * it does not run.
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

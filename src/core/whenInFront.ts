import type { NavigationProp, ParamListBase } from '@react-navigation/native'

type Navigation = Pick<NavigationProp<ParamListBase>, 'isFocused' | 'addListener'>

/**
 * Lets work that a screen has begun lead on from there. A message or a link may have opened another
 * page over the screen meanwhile: then it waits until that has closed. A screen that has closed itself
 * leads nowhere any more: nothing that stands behind this happens.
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

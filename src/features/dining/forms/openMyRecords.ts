import type { NativeStackNavigationProp } from '@react-navigation/native-stack'
import type { ParamList } from '@/core/navigation'

const MY_RECORDS = 4

/**
 * Leaves a form for the member's tickets and bookings: back to the page that has them, where the form
 * was opened from there, else to a new one in the form's place.
 */
export function openMyRecords(navigation: NativeStackNavigationProp<ParamList>) {
  const isBelow = navigation.getState().routes.some(({ name }) => name === 'DiningMainScreen')
  const params = { tabIndex: MY_RECORDS }
  if (isBelow) navigation.navigate('DiningMainScreen', params)
  else navigation.replace('DiningMainScreen', params)
}

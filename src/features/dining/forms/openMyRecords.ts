import type { NativeStackNavigationProp } from '@react-navigation/native-stack'
import type { ParamList } from '@/core/navigation'
import { diningTabs } from '../diningTabs'

/**
 * Leaves a page for the member's tickets and bookings: back to the hub that has them, where one lies
 * below, else to a new one in the page's place.
 */
export function openMyRecords(navigation: NativeStackNavigationProp<ParamList>) {
  const isBelow = navigation.getState().routes.some(({ name }) => name === 'DiningMainScreen')
  const params = { tabIndex: diningTabs.MY_RECORDS }
  if (isBelow) navigation.navigate('DiningMainScreen', params)
  else navigation.replace('DiningMainScreen', params)
}

import type { NativeStackNavigationProp } from '@react-navigation/native-stack'
import type { ParamList } from '@/core/navigation'
import { diningTabs } from '../diningTabs'

/** In the dining hub below if there is one, otherwise in a new hub that replaces the page. */
export function openMyRecords(navigation: NativeStackNavigationProp<ParamList>) {
  const isBelow = navigation.getState().routes.some(({ name }) => name === 'DiningMainScreen')
  const params = { tabIndex: diningTabs.MY_RECORDS }
  if (isBelow) navigation.navigate('DiningMainScreen', params)
  else navigation.replace('DiningMainScreen', params)
}

import type { ComponentPropsWithRef } from 'react'
import { ScrollView } from 'react-native'

/**
 * Scrolls a page with fields: the keyboard hides none of them, and while it is open the first tap
 * already presses a button.
 */
export function FormScroll(props: ComponentPropsWithRef<typeof ScrollView>) {
  return (
    <ScrollView automaticallyAdjustKeyboardInsets keyboardShouldPersistTaps="handled" {...props} />
  )
}

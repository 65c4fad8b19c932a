import { resetTabs } from '@/core/homePage'
import { NavigationService } from '@/core/navigation'

/** Closes all other pages, because this form has to be filled in. */
export function openFirstLoginForm() {
  resetTabs()
  NavigationService.navigate('EditProfile', { editNameOnly: true })
}

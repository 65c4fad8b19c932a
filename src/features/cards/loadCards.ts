import { NavigationService } from '@/core/navigation'
import { answered } from '@/core/runWorkers'
import { findLogin } from '@/core/session/session'
import { store } from '@/core/state'
import { isMemberInvalid } from './gateway/paymentUtils'
import type { RegisteredCard } from './gateway/registeredCard'
import { registeredCardList, registeredCardListActions } from './registeredCardListActions'

/** Loads the member's cards again. Undefined if that fails. */
export async function loadCards(): Promise<RegisteredCard[] | undefined> {
  const loginToken = await findLogin()
  if (!loginToken) return undefined
  const answer = await answered(
    store.dispatch(registeredCardListActions.requestRegisteredCardList(loginToken)),
  )
  if (registeredCardList.loaded.match(answer)) return answer.payload.cardList
  if (registeredCardList.failed.match(answer) && isMemberInvalid(answer.payload)) {
    NavigationService.open('LoginConfirm')
  }
  return undefined
}

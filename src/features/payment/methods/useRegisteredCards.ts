import { useNavigation } from '@react-navigation/native'
import { useState } from 'react'
import { i18n } from '@/core/language/i18n'
import { NavigationService } from '@/core/navigation'
import { logFailure } from '@/core/reports/reportFailure'
import { getUserLogin } from '@/core/session/session'
import { paymentGatewayService } from '@/features/cards/gateway/paymentGatewayService'
import { PAYMENT_GATEWAY_RESPONSE_SUCCESS_STATUS_INT_CODE } from '@/features/cards/gateway/paymentGatewayStatusCodes'
import { isMemberInvalid } from '@/features/cards/gateway/paymentUtils'
import type { RegisteredCard } from '@/features/cards/gateway/registeredCard'
import { useChosenCard } from '@/features/cards/useChosenCard'
import { useDialogs } from '@/ui/dialogs/dialogs'

/** The member's cards, for a page that loads them each time it is seen. */
export function useRegisteredCards() {
  const navigation = useNavigation()
  const { alert } = useDialogs()
  const [cards, setCards] = useState<RegisteredCard[]>()
  const [selectedCard, selectCard] = useChosenCard(cards ?? [])
  const [isLoading, setIsLoading] = useState(true)

  /** Begins with the default card again. Answers with the cards, unless the member has left meanwhile. */
  async function load(): Promise<RegisteredCard[] | undefined> {
    setIsLoading(true)
    selectCard(null)
    try {
      const loginToken = await getUserLogin()
      // Guests have no cards, and no login that could be over. They log in when they choose a way to pay.
      if (!loginToken) return
      const reply = await paymentGatewayService.postRegisteredCardList(loginToken)
      if (!navigation.isFocused()) return
      if (isMemberInvalid(reply)) return void NavigationService.navigate('LoginConfirm')
      if (reply.result !== PAYMENT_GATEWAY_RESPONSE_SUCCESS_STATUS_INT_CODE) {
        return void alert(i18n.t('txt_error'))
      }
      setCards(reply.cardList)
      return reply.cardList
    } catch (failure) {
      logFailure('The cards were not loaded')(failure)
    } finally {
      setIsLoading(false)
    }
  }

  // Who has cards must not be told that there are none, and add one again.
  const areCardsMissing = !cards && !isLoading
  return { cards: cards ?? [], areCardsMissing, selectedCard, selectCard, isLoading, load }
}

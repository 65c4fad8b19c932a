import { useState } from 'react'
import { getDefaultSelectedCard } from './gateway/paymentUtils'
import type { RegisteredCard } from './gateway/registeredCard'

type CardId = RegisteredCard['cardId']

/**
 * The card that the member has chosen, or the default one until then. It stays chosen when the list comes
 * anew; where it is gone, no other one is charged in its place. Null as a choice begins anew.
 */
export function useChosenCard(cards: readonly RegisteredCard[]) {
  const [chosenId, choose] = useState<CardId | null>(null)
  const chosen =
    chosenId === null
      ? getDefaultSelectedCard(cards)
      : (cards.find(({ cardId }) => cardId === chosenId) ?? null)
  return [chosen, choose] as const
}

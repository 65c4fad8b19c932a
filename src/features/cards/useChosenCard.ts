import { useState } from 'react'
import { getDefaultSelectedCard } from './gateway/paymentUtils'
import type { RegisteredCard } from './gateway/registeredCard'

type CardId = RegisteredCard['cardId']

/**
 * The card that the member has chosen, or the default card. The choice is kept when the list is loaded again;
 * if that card is gone, no other one replaces it. `choose(null)` returns to the default.
 */
export function useChosenCard(cards: readonly RegisteredCard[]) {
  const [chosenId, choose] = useState<CardId | null>(null)
  const chosen =
    chosenId === null
      ? getDefaultSelectedCard(cards)
      : (cards.find(({ cardId }) => cardId === chosenId) ?? null)
  return [chosen, choose] as const
}

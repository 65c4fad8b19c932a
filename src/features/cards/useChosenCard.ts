import { useState } from 'react'
import { getDefaultSelectedCard } from './gateway/paymentUtils'
import type { RegisteredCard } from './gateway/registeredCard'

type CardId = RegisteredCard['cardId']

/** The chosen or the default card. A chosen one that is gone is not replaced; `choose(null)` resets it. */
export function useChosenCard(cards: readonly RegisteredCard[]) {
  const [chosenId, choose] = useState<CardId | null>(null)
  const chosen =
    chosenId === null
      ? getDefaultSelectedCard(cards)
      : (cards.find(({ cardId }) => cardId === chosenId) ?? null)
  return [chosen, choose] as const
}

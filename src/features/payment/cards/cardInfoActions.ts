import { createAction } from '@reduxjs/toolkit'
import type { RegisteredCard } from '@/features/cards/gateway/registeredCard'
import type { CardOfMember } from '@/features/parking/service/parkingGateway'

export type CardInfo = Pick<RegisteredCard, 'cardId' | 'cardType' | 'cardSuffix' | 'expiryDate'> & {
  isDefault: boolean
}

/** Both fail with the error of the request, or with the gateway's whole reply if it refuses. */
export const cardRemoval = {
  request: createAction<CardOfMember>('DELETE_CARD_REQUEST'),
  loaded: createAction('DELETE_CARD_SUCCESS'),
  failed: createAction<unknown>('DELETE_CARD_FAILED'),
}

export const defaultCard = {
  request: createAction<CardOfMember>('SET_CARD_DEFAULT_REQUEST'),
  loaded: createAction('SET_CARD_DEFAULT_SUCCESS'),
  failed: createAction<unknown>('SET_CARD_DEFAULT_FAILED'),
}

export const cardInfoActions = {
  initCardInfo: createAction<CardInfo>('INIT_CARD_INFO'),
  resetCardInfo: createAction('RESET_CARD_INFO'),
  deleteCard: cardRemoval.request,
  setDefaultCard: defaultCard.request,
}

import { createAction } from '@reduxjs/toolkit'
import type { RegisteredCard } from './gateway/registeredCard'

/** The member's cards, asked for with the member's token. */
export const registeredCardList = {
  request: createAction<string>('REGISTERED_CARD_LIST_REQUEST'),
  loaded: createAction<{ cardList: RegisteredCard[] }>('REGISTERED_CARD_LIST_SUCCESS'),
  failed: createAction<unknown>('REGISTERED_CARD_LIST_FAILED'),
}

export const registeredCardListActions = {
  requestRegisteredCardList: registeredCardList.request,
}

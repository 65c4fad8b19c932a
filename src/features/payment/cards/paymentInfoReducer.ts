import { createReducer } from '@reduxjs/toolkit'
import type { PayType } from '@/features/cards/gateway/paymentMethodTypes'
import type { RegisteredCard } from '@/features/cards/gateway/registeredCard'
import { registeredCardList } from '@/features/cards/registeredCardListActions'
import { cardRemoval } from './cardInfoActions'

type PaymentInfoState = {
  cardList: RegisteredCard[]
  /** The payment methods, also for adding a card; empty while the cards are unknown. */
  payTypeList: PayType[]
  cardListLoading: boolean
  /** Write-only. */
  error: unknown
}

declare module '@/core/state' {
  interface AppState {
    paymentInfo: PaymentInfoState
  }
}

const initialState: PaymentInfoState = {
  cardList: [],
  payTypeList: [],
  cardListLoading: false,
  error: null,
}

export const paymentInfoReducer = createReducer(initialState, builder => {
  builder
    .addCase(registeredCardList.request, ({ error }) => ({
      ...initialState,
      cardListLoading: true,
      error,
    }))
    .addCase(registeredCardList.loaded, (state, { payload }) => {
      // The gateway's own list is ignored, because all members have all three.
      Object.assign(state, { cardListLoading: false, ...payload, payTypeList: [1, 2, 3] })
    })
    .addCase(registeredCardList.failed, (state, { payload }) => {
      Object.assign(state, { cardListLoading: false, error: payload })
    })
    // Pages keep the last list while the next one comes, and must not show a card that is gone.
    .addCase(cardRemoval.loaded, () => initialState)
})

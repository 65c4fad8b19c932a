import { createReducer } from '@reduxjs/toolkit'
import type { WeChatOrderFields } from '@/features/parking/service/parkingGateway'
import { weChatPaymentActions, weChatSession } from './weChatPaymentActions'

type WeChatPaymentState = {
  /** 1 if the gateway has started a payment. */
  result: number
  isWeChatPaymentSessionInfoLoading: boolean
  /** Set when the member has returned from WeChat. */
  outTradeNo: string | null
  error: unknown
} & { [Field in keyof WeChatOrderFields]: WeChatOrderFields[Field] | null }

declare module '@/core/state' {
  interface AppState {
    /** Write-only. */
    weChatPayment: WeChatPaymentState
  }
}

const initialState: WeChatPaymentState = {
  result: 0,
  orderId: null,
  pkg: null,
  appid: null,
  sign: null,
  partnerid: null,
  prepayid: null,
  noncestr: null,
  timestamp: null,
  isWeChatPaymentSessionInfoLoading: false,
  outTradeNo: null,
  error: null,
}

export const weChatPaymentReducer = createReducer(initialState, builder => {
  builder
    .addCase(weChatSession.request, () => ({
      ...initialState,
      isWeChatPaymentSessionInfoLoading: true,
    }))
    .addCase(weChatSession.loaded, (state, { payload }) => ({
      ...state,
      ...payload,
      isWeChatPaymentSessionInfoLoading: false,
    }))
    .addCase(weChatSession.failed, (state, { payload }) => ({
      ...state,
      isWeChatPaymentSessionInfoLoading: false,
      error: payload,
    }))
    .addCase(weChatPaymentActions.updateFromBusinessPayment, (state, { payload }) => {
      state.outTradeNo = payload.outTradeNo
    })
    .addCase(weChatPaymentActions.resetWeChatPayment, () => initialState)
})

import { createReducer } from '@reduxjs/toolkit'
import type { MemberMall, MemberShop, MemberShopCategory } from '@/core/member/memberReplies'
import { addRequestCases } from '@/core/requestCases'
import { mallAndShopInitList, mallList, shopCategoryList, shopList } from './receiptUploadActions'

type MemberShopListState = {
  /** The first entry means that no mall is selected. */
  mallList: MemberMall[]
  /** Write-only. */
  shopCategoryList: MemberShopCategory[] | null
  /** The shops of the mall that was requested last. */
  shopList: MemberShop[] | null
  /** Whether the malls are being loaded. */
  isLoading: boolean
  error: unknown
  /** Write-only. */
  shopCategoryListLoading: boolean
  shopListLoading: boolean
}

declare module '@/core/state' {
  interface AppState {
    memberShopListInfo: MemberShopListState
  }
}

const initialState: MemberShopListState = {
  mallList: [],
  shopCategoryList: null,
  shopList: null,
  isLoading: false,
  error: null,
  shopCategoryListLoading: false,
  shopListLoading: false,
}

export const memberShopListInfoReducer = createReducer(initialState, builder => {
  builder
    .addCase(mallAndShopInitList, () => ({ ...initialState, isLoading: true }))
    .addCase(mallList.request, state => {
      Object.assign(state, { mallList: [], error: null, isLoading: true })
    })
    .addCase(mallList.loaded, (state, { payload }) => {
      Object.assign(state, { mallList: payload.mallList, error: null, isLoading: false })
    })
    .addCase(mallList.failed, (state, { payload }) => {
      Object.assign(state, { ...payload, isLoading: false })
    })
  addRequestCases(builder, shopCategoryList, 'shopCategoryList', initialState, {
    isLoading: 'shopCategoryListLoading',
  })
  addRequestCases(builder, shopList, 'shopList', initialState, { isLoading: 'shopListLoading' })
})

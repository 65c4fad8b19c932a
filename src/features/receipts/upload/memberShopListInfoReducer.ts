import { createReducer } from '@reduxjs/toolkit'
import type { MemberMall, MemberShop, MemberShopCategory } from '@/core/member/memberReplies'
import { mallAndShopInitList, mallList, shopCategoryList, shopList } from './receiptUploadActions'

/** The malls and shops that a receipt can come from. */
type MemberShopListState = {
  /** Begins with the entry that asks for a choice. */
  mallList: MemberMall[]
  shopCategoryList: MemberShopCategory[] | null
  /** The shops of the mall that was asked for last. */
  shopList: MemberShop[] | null
  /** The malls are on their way. */
  isLoading: boolean
  error: unknown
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
    .addCase(shopCategoryList.request, state => {
      Object.assign(state, { shopCategoryList: null, error: null, shopCategoryListLoading: true })
    })
    .addCase(shopCategoryList.loaded, (state, { payload }) => {
      const shown = { shopCategoryList: payload, error: null, shopCategoryListLoading: false }
      Object.assign(state, shown)
    })
    .addCase(shopCategoryList.failed, (state, { payload }) => {
      const shown = { shopCategoryList: null, error: payload, shopCategoryListLoading: false }
      Object.assign(state, shown)
    })
    .addCase(shopList.request, state => {
      Object.assign(state, { shopList: null, error: null, shopListLoading: true })
    })
    .addCase(shopList.loaded, (state, { payload }) => {
      Object.assign(state, { shopList: payload, error: null, shopListLoading: false })
    })
    .addCase(shopList.failed, (state, { payload }) => {
      Object.assign(state, { shopList: null, error: payload, shopListLoading: false })
    })
})

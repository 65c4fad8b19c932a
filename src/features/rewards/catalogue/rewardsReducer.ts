import { createReducer, type Reducer } from '@reduxjs/toolkit'
import { addRequestCases } from '@/core/requestCases'
import type { ResponseEnvelope } from '@/core/requests/request'
import { emptiedAtLogout } from '@/core/session/memberSlice'
import type { CatalogueObject } from '@/features/rewards/rewardUtil/createRewardObjs'
import { updateFilterGroups } from '@/ui/sortAndFilter/filterGroups'
import {
  featureCategories,
  featureRewardList,
  giftReservation,
  type ReservationFailure,
  rewardBookmark,
  rewardList,
  rewardsActions,
} from './rewardsActions'
import { defaultFilter, type RewardFilter } from './rewardsFilter'
import type { AvailableCategory, FeatureCategory, RewardListParams } from './rewardsReplies'

type FeatureCategories = { features: FeatureCategory[] | null; isLoading: boolean; error: unknown }

type Reservation = {
  reservation: ResponseEnvelope | null
  isLoading: boolean
  error: ReservationFailure | null
}

type RewardsState = {
  featuresCat: FeatureCategories
  featureRewards: CatalogueObject[]
  /** The last request, as the same page in another tab may show another category. */
  featureParams?: RewardListParams
  /** Write-only. */
  currentFeaturePageCount: number
  /** Write-only. */
  totalfeaturepages: number
  /** Write-only. */
  rewards: CatalogueObject[]
  /** Write-only. */
  currentPageCount: number
  /** Write-only. */
  totalpages: number
  /** Write-only. */
  availableRewardCategory: AvailableCategory[]
  /** Write-only. */
  filter: RewardFilter
  /** Write-only. */
  reserve: Reservation
  /** For both lists, like the error. */
  isLoading: boolean
  error: unknown
}

declare module '@/core/state' {
  interface AppState {
    rewards: RewardsState
  }
}

const noCategories: FeatureCategories = { features: null, isLoading: false, error: null }
const noReservation: Reservation = { reservation: null, isLoading: false, error: null }
const noRewards = { rewards: [], currentPageCount: 0, totalpages: 0 }
const noFeatureRewards = { featureRewards: [], currentFeaturePageCount: 0, totalfeaturepages: 0 }

const initialState: RewardsState = {
  ...noRewards,
  ...noFeatureRewards,
  featuresCat: noCategories,
  availableRewardCategory: [],
  filter: { ...defaultFilter, isLoading: false },
  reserve: noReservation,
  isLoading: false,
  error: null,
}

type Page = { list: CatalogueObject[]; start: number; total: number }

/** The first page replaces the list, others are added to it. */
function addPage(list: readonly CatalogueObject[], count: number, page: Page) {
  const isFirst = page.start === 0
  return {
    list: isFirst ? page.list : [...list, ...page.list],
    count: Math.min(page.total, isFirst ? 1 : count + 1),
  }
}

const reduceLists = createReducer(initialState, builder => {
  const fail = (state: RewardsState, { payload }: { payload: unknown }) => {
    Object.assign(state, { isLoading: false, error: payload })
  }
  builder
    .addCase(rewardList.request, (state, { payload: { params } }) => {
      Object.assign(state, params.startNum === 0 && noRewards, { isLoading: true })
    })
    .addCase(rewardList.loaded, (state, { payload }) => {
      const { rewards, startNum: start, totalpages, availableRewardCategory } = payload
      const page = { list: rewards, start, total: totalpages }
      const { list, count } = addPage(state.rewards, state.currentPageCount, page)
      const lists = { rewards: list, currentPageCount: count, totalpages, availableRewardCategory }
      return { ...state, ...lists, isLoading: false, error: null }
    })
    .addCase(rewardList.failed, fail)
    .addCase(featureRewardList.request, (state, { payload: { params } }) => {
      const emptied = params.startNum === 0 && noFeatureRewards
      Object.assign(state, emptied, { featureParams: params, isLoading: true })
    })
    .addCase(featureRewardList.loaded, (state, { payload }) => {
      const { featureRewards, startNumFeature: start, totalfeaturepages } = payload
      const page = { list: featureRewards, start, total: totalfeaturepages }
      const { list, count } = addPage(state.featureRewards, state.currentFeaturePageCount, page)
      const lists = { featureRewards: list, currentFeaturePageCount: count, totalfeaturepages }
      return { ...state, ...lists, isLoading: false, error: null }
    })
    .addCase(featureRewardList.failed, fail)
    .addCase(rewardsActions.resetRewards, state => ({ ...state, ...noRewards }))
    .addCase(featureCategories.loaded, state => ({ ...state, error: null }))
    .addCase(featureCategories.failed, (state, { payload }) => ({ ...state, error: payload }))
    .addCase(rewardsActions.updateFilter, (state, { payload }) => {
      const filterGroups = updateFilterGroups(state.filter.filterGroups, payload.filterGroups)
      state.filter = { ...payload, filterGroups }
    })
    .addCase(rewardsActions.resetFilter, state => ({ ...state, filter: { ...defaultFilter } }))
    .addCase(rewardBookmark.loaded, ({ rewards }, { payload }) => {
      for (const reward of rewards) {
        const isMeant =
          'eventId' in reward
            ? reward.eventId === payload.eventId
            : reward.rewardId === payload.rewardId
        if (isMeant) reward.isbookmark = !reward.isbookmark
      }
    })
})

const reduceCategories = createReducer(noCategories, builder => {
  addRequestCases(builder, featureCategories, 'features', noCategories)
})

const reduceReservation = emptiedAtLogout(
  createReducer(noReservation, builder => {
    addRequestCases(builder, giftReservation, 'reservation', noReservation)
    builder.addCase(rewardsActions.clearReservation, () => noReservation)
  }),
)

export const rewardsReducer: Reducer<RewardsState> = (before, action) => {
  const state = reduceLists(before, action)
  const featuresCat = reduceCategories(state.featuresCat, action)
  const reserve = reduceReservation(state.reserve, action)
  const isSame = featuresCat === state.featuresCat && reserve === state.reserve
  return isSame ? state : { ...state, featuresCat, reserve }
}

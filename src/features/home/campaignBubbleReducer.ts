/*
 * Keeps the campaign bubbles in the store, together with the loading flag and the error of their
 * request.
 */
import { createReducer } from '@reduxjs/toolkit'
import { addRequestCases } from '@/core/requestCases'
import { type CampaignBubble, campaignBubbles } from './homeActions'

type CampaignBubbleState = { item: CampaignBubble[] | null; isLoading: boolean; error: unknown }

/**
 * Adds the slice to the type of the whole state, so that selectors can read it.
 */
declare module '@/core/state' {
  interface AppState {
    campaignBubble: CampaignBubbleState
  }
}

const initialState: CampaignBubbleState = { item: null, isLoading: false, error: null }

export const campaignBubbleReducer = createReducer(initialState, builder => {
  addRequestCases(builder, campaignBubbles, 'item', initialState)
})

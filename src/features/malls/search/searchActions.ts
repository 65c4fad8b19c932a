import { createAction } from '@reduxjs/toolkit'
import type { Records } from '@/core/database/records'

export type SearchHistoryItem = Records['SearchHistory']

export const actionCreators = {
  loadSearchHistoryItems: createAction('SEARCH_LOAD_HISTORY_ITEMS'),
  /** Takes the keyword, like the two other actions with a parameter. */
  addSearchHistoryItem: createAction<string>('SEARCH_ADD_HISTORY_ITEM'),
  clearAllHistoryItems: createAction('SEARCH_CLEAR_ALL_ITEMS'),
  deleteHistoryItem: createAction<string>('SEARCH_DELETE_HISTORY_ITEM'),
}

export const historyLoad = {
  request: actionCreators.loadSearchHistoryItems,
  loaded: createAction<SearchHistoryItem[]>('SEARCH_LOAD_HISTORY_ITEMS_SUCCESS'),
  failed: createAction<unknown>('SEARCH_LOAD_HISTORY_ITEMS_ERROR'),
}

export const historyAddition = {
  request: actionCreators.addSearchHistoryItem,
  loaded: createAction<string>('SEARCH_ADD_HISTORY_ITEM_SUCCESS'),
  failed: createAction<unknown>('SEARCH_ADD_HISTORY_ITEM_ERROR'),
}

export const historyClearing = {
  request: actionCreators.clearAllHistoryItems,
  loaded: createAction('SEARCH_CLEAR_ALL_ITEMS_SUCCESS'),
  failed: createAction<unknown>('SEARCH_CLEAR_ALL_ITEMS_ERROR'),
}

export const historyDeletion = {
  request: actionCreators.deleteHistoryItem,
  loaded: createAction<string>('SEARCH_DELETE_HISTORY_ITEM_SUCCESS'),
  failed: createAction<unknown>('SEARCH_DELETE_HISTORY_ITEM_ERROR'),
}

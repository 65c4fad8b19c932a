import { createReducer } from '@reduxjs/toolkit'
import { getLongLanguageCode } from '@/core/language/languageCodes'
import type { SettingsState } from '@/core/session/sessionState'
import { generalRegistration } from '@/features/inbox/inboxActions'
import { changedSettings, type SettingsChanges, storedSettings } from './settingsActions'

const initialState: SettingsState = {
  language: 'en',
  vipLanguage: 'eng',
  isLoading: false,
  isCheckDone: false,
  error: null,
  isAllowNotification: false,
}

function merge(state: SettingsState, changes: SettingsChanges): SettingsState {
  const language = changes.language === undefined ? state.language : (changes.language ?? 'en')
  return {
    ...state,
    language,
    vipLanguage: getLongLanguageCode(language),
    isAllowNotification: changes.isAllowNotification ?? state.isAllowNotification,
    isCheckDone: true,
    error: null,
  }
}

const load = (state: SettingsState) => ({ ...state, isLoading: true, error: null })
const fail = (state: SettingsState, { payload }: { payload: unknown }) => ({
  ...state,
  isLoading: false,
  error: payload,
})

export const settingsReducer = createReducer(initialState, builder => {
  builder
    .addCase(storedSettings.request, load)
    .addCase(changedSettings.request, (state, { payload }) => merge(state, payload))
    .addCase(storedSettings.loaded, (state, { payload }) => ({
      ...merge(state, payload),
      isLoading: false,
    }))
    .addCase(storedSettings.failed, fail)
    .addCase(generalRegistration.request, load)
    .addCase(generalRegistration.loaded, (state, { payload }) => ({
      ...state,
      isLoading: false,
      isAllowNotification: payload.notificationEnabled,
      error: null,
    }))
    .addCase(generalRegistration.failed, fail)
})

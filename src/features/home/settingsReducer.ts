import { createReducer } from '@reduxjs/toolkit'
import { getLongLanguageCode } from '@/core/language/languageCodes'
import type { SettingsState } from '@/core/session/sessionState'
import { actionCreators as inboxActions, inboxAnswers } from '@/features/member/inboxActions'
import { actionCreators, homeAnswers, type SettingsChanges } from './homeActions'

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
    .addCase(actionCreators.fetchSettings, load)
    .addCase(actionCreators.setSettings, (state, { payload }) => merge(state, payload))
    .addCase(homeAnswers.settingsLoaded, (state, { payload }) => ({
      ...merge(state, payload),
      isLoading: false,
    }))
    .addCase(homeAnswers.settingsFailed, fail)
    .addCase(inboxActions.registerForGeneralPushNotification, load)
    .addCase(inboxAnswers.generalRegistered, (state, { payload }) => ({
      ...state,
      isLoading: false,
      isAllowNotification: payload.notificationEnabled,
      error: null,
    }))
    .addCase(inboxAnswers.generalRegistrationFailed, fail)
})

import { createAction } from '@reduxjs/toolkit'
import { type Patience, unasked } from '@/core/requests/request'
import type { SettingsState } from '@/core/session/sessionState'

export type SettingsChanges = {
  /** Null if none was ever chosen. */
  language?: SettingsState['language'] | null
  isAllowNotification?: boolean | null
}

type EnumValue = { value: string; name: string }

/** Enumerations of the member service by name, such as `PhonePrefix`. */
export type EnumValues = Record<string, EnumValue[] | undefined>

export const enumValues = {
  /** Silent by default, unless a page is waiting for them. */
  request: createAction('FETCH_ENUM_VALUES', (patience: Patience = unasked) => ({
    payload: undefined,
    meta: patience,
  })),
  loaded: createAction<EnumValues>('FETCH_ENUM_VALUES_SUCCESS'),
  failed: createAction<unknown>('FETCH_ENUM_VALUES_ERROR'),
}

const settingsAnswers = {
  loaded: createAction<SettingsChanges>('FETCH_SETTINGS_SUCCESS'),
  failed: createAction<unknown>('FETCH_SETTINGS_ERROR'),
}

export const storedSettings = { request: createAction('FETCH_SETTINGS'), ...settingsAnswers }

/** Changes apply at once, before they are stored. */
export const changedSettings = {
  request: createAction<SettingsChanges>('SET_SETTINGS'),
  ...settingsAnswers,
}

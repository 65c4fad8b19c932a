import { createAction } from '@reduxjs/toolkit'
import type { SettingsState } from '@/core/session/sessionState'

export type SettingsChanges = {
  /** null stands for "never chosen". */
  language?: SettingsState['language'] | null
  isAllowNotification?: boolean | null
}

type EnumValue = { value: string; name: string }

/** Enumerations of the member service by name, such as `PhonePrefix`. */
export type EnumValues = Record<string, EnumValue[] | undefined>

/** What screens ask for. */
export const actionCreators = {
  fetchEnumValues: createAction('FETCH_ENUM_VALUES'),
  fetchSettings: createAction('FETCH_SETTINGS'),
  setSettings: createAction<SettingsChanges>('SET_SETTINGS'),
}

/** What the workers answer. */
export const homeAnswers = {
  enumValuesLoaded: createAction<EnumValues>('FETCH_ENUM_VALUES_SUCCESS'),
  enumValuesFailed: createAction<unknown>('FETCH_ENUM_VALUES_ERROR'),
  settingsLoaded: createAction<SettingsChanges>('FETCH_SETTINGS_SUCCESS'),
  settingsFailed: createAction<unknown>('FETCH_SETTINGS_ERROR'),
}

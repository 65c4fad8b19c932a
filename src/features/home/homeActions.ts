import { createAction } from '@reduxjs/toolkit'
import type { SettingsState } from '@/core/session/sessionState'

export type SettingsChanges = {
  /** null stands for "never chosen". */
  language?: SettingsState['language'] | null
  isAllowNotification?: boolean | null
}

export type EnumValue = { value: string; name: string }

/** Enumerations of the member service by name, such as `PhonePrefix`. */
export type EnumValues = Record<string, EnumValue[] | undefined>

export const enumValues = {
  request: createAction('FETCH_ENUM_VALUES'),
  loaded: createAction<EnumValues>('FETCH_ENUM_VALUES_SUCCESS'),
  failed: createAction<unknown>('FETCH_ENUM_VALUES_ERROR'),
}

const settingsAnswers = {
  loaded: createAction<SettingsChanges>('FETCH_SETTINGS_SUCCESS'),
  failed: createAction<unknown>('FETCH_SETTINGS_ERROR'),
}

/** What the phone keeps of the settings. */
export const storedSettings = { request: createAction('FETCH_SETTINGS'), ...settingsAnswers }

/** Changes count at once, before the phone has kept them. */
export const changedSettings = {
  request: createAction<SettingsChanges>('SET_SETTINGS'),
  ...settingsAnswers,
}

/** What the programme promotes by a small round picture. */
export type CampaignBubble = { name: string; image: { uri: string }; link: string }

/** Null where the service has none at all. */
export const campaignBubbles = {
  request: createAction('FETCH_CAMPAIGNBUBBLE'),
  loaded: createAction<CampaignBubble[] | null>('FETCH_CAMPAIGNBUBBLE_SUCCESS'),
  failed: createAction<unknown>('FETCH_CAMPAIGNBUBBLE_ERROR'),
}

export const actionCreators = {
  /** Notes that the shopper has seen what the programme is about. */
  updateVIPIntroStatus: createAction<boolean>('UPDATE_VIP_INTRO_STATUS'),
  fetchCampaignBubble: campaignBubbles.request,
  fetchEnumValues: enumValues.request,
  fetchSettings: storedSettings.request,
  setSettings: changedSettings.request,
}

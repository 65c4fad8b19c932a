import { generalRegistration } from '@/features/inbox/inboxActions'
import { changedSettings, storedSettings } from './settingsActions'
import { settingsReducer } from './settingsReducer'

const traditional = settingsReducer(undefined, changedSettings.request({ language: 'tc' }))

test.each([
  [
    'the notification choice alone',
    changedSettings.request({ isAllowNotification: true }),
    'tch',
    true,
  ],
  ['another language', changedSettings.request({ language: 'sc' }), 'sch', false],
  [
    'a first read that finds nothing stored',
    storedSettings.loaded({ language: null, isAllowNotification: false }),
    'eng',
    false,
  ],
  [
    'a registration for messages',
    generalRegistration.loaded({ notificationEnabled: true }),
    'tch',
    true,
  ],
])('%s', (_name, action, vipLanguage, isAllowNotification) => {
  expect(settingsReducer(traditional, action)).toMatchObject({
    vipLanguage,
    isAllowNotification,
    isLoading: false,
  })
})

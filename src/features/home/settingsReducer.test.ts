import { inboxAnswers } from '@/features/member/inboxActions'
import { actionCreators, homeAnswers } from './homeActions'
import { settingsReducer } from './settingsReducer'

const traditional = settingsReducer(undefined, actionCreators.setSettings({ language: 'tc' }))

test.each([
  [
    'the notification choice alone',
    actionCreators.setSettings({ isAllowNotification: true }),
    'tch',
    true,
  ],
  ['another language', actionCreators.setSettings({ language: 'sc' }), 'sch', false],
  [
    'a first read that finds nothing stored',
    homeAnswers.settingsLoaded({ language: null, isAllowNotification: false }),
    'eng',
    false,
  ],
  [
    'a registration for messages',
    inboxAnswers.generalRegistered({ notificationEnabled: true }),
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

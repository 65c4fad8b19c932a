import { localDatabase, startEmptyDatabase } from '@/core/database/localDatabase'
import { type AppState, setStore } from '@/core/state'
import { getStorage, setStorageText } from '@/core/storage'
import { storageKeys } from '@/core/storageKeys'
import type { Worker } from '@/core/workers'
import { eventWorkers } from '@/features/events/eventWorkers'
import { myRewardsWorkers } from '@/features/redemption/myRewardsWorkers'
import { logOut } from './logOut'

const enrolment = {
  eventRedemptionTransactionId: '1',
  mallId: 5,
  eventId: 1,
  eventImage: '',
  eventName: 'Harbour jazz',
  eventTnc: '',
  eventSessionId: 1,
  eventSessionStartTime: new Date(),
  eventSessionEndTime: new Date(),
  eventSessionVenue: '',
  redeemType: '',
  eventAttendMode: '',
  redeemBonusPoints: 0,
  qty: 1,
  status: 'R',
}

test('a logout tells the push back end who it was, and then forgets the member', async () => {
  const state = { loginInfo: { login: null }, settings: { vipLanguage: 'eng' } }
  const actions: { type: string }[] = []
  const workers: Worker[] = [...eventWorkers, ...myRewardsWorkers]
  const dispatch = (action: { type: string }) => {
    actions.push(action)
    workers
      .filter(({ type }) => type === action.type)
      .forEach(({ run }) => void run(action, { dispatch: dispatch as never, getState }))
    return action
  }
  const getState = () => state as unknown as AppState
  setStore({ getState, dispatch: dispatch as never, subscribe: jest.fn() })
  startEmptyDatabase()
  const database = localDatabase.current()
  database.write(() => {
    database.create('EventHistory', enrolment)
    database.create('MyReward', { id: '1', rewardId: '2', mallId: 5, status: 'R', type: 1 })
  })
  await setStorageText(storageKeys.API_TOKEN, 'kept')

  await logOut()
  expect(actions).toMatchObject([
    { type: 'INBOX_LOGOUT_REQUEST', payload: { vipLanguage: 'eng', loginToken: 'kept' } },
    { type: 'LOGIN_DATA_CLEAR' },
    { type: 'MEMBER_PROFILE_CLEAR' },
    { type: 'EVENT_MY_EVENT_CLEAR' },
    { type: 'EVENT_MY_EVENT_CLEAR_SUCCESS' },
    { type: 'MY_REWARD_CLEAR' },
    { type: 'MY_REWARD_CLEAR_SUCCESS' },
  ])
  expect(await getStorage(storageKeys.API_TOKEN)).toBeNull()
  expect(database.objects('EventHistory')).toHaveLength(0)
  expect(database.objects('MyReward')).toHaveLength(0)
})

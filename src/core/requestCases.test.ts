import { createAction, createReducer, type UnknownAction } from '@reduxjs/toolkit'
import { addRequestCases } from './requestCases'

const lockerList = {
  request: createAction('LOCKER_LIST_REQUEST'),
  loaded: createAction<string[]>('LOCKER_LIST_REQUEST_SUCCESS'),
  failed: createAction<unknown>('LOCKER_LIST_REQUEST_ERROR'),
}
const { request, loaded, failed } = lockerList
const none = { lockers: [] as string[], isLoading: false, error: null as unknown }

test.each([
  { keeps: undefined, whileLoading: [], whenFailed: [] },
  { keeps: 'whileLoading', whileLoading: ['a'], whenFailed: [] },
  { keeps: 'whenFailed', whileLoading: [], whenFailed: ['a'] },
  { keeps: 'always', whileLoading: ['a'], whenFailed: ['a'] },
] as const)('the earlier result stays $keeps', ({ keeps, whileLoading, whenFailed }) => {
  const reduce = createReducer(none, builder => {
    addRequestCases(builder, lockerList, 'lockers', none, { keeps })
  })
  const filled = reduce(none, loaded(['a']))
  expect(reduce(filled, request())).toEqual({ ...none, lockers: whileLoading, isLoading: true })
  const broken = { ...none, lockers: whenFailed, error: 'offline' }
  expect(reduce(filled, failed('offline'))).toEqual(broken)
})

test.each([
  { keepsError: undefined, whileLoading: null, atLast: null },
  { keepsError: 'whileLoading', whileLoading: 'offline', atLast: null },
  { keepsError: 'always', whileLoading: 'offline', atLast: 'offline' },
] as const)('the last error stays $keepsError', ({ keepsError, whileLoading, atLast }) => {
  const reduce = createReducer(none, builder => {
    addRequestCases(builder, lockerList, 'lockers', none, { keepsError })
  })
  const asked = reduce(reduce(none, failed('offline')), request())
  expect(asked.error).toBe(whileLoading)
  expect(reduce(asked, loaded(['a'])).error).toBe(atLast)
})

test('an answer for several fields leaves those of another request alone', () => {
  const initialState = { ...none, free: 0, areDoorsLoading: true, doorError: 'stuck' as unknown }
  const doors = createAction<{ lockers: string[]; free: number }>('DOORS_REQUEST_SUCCESS')
  const reduce = createReducer(initialState, builder => {
    const names = { isLoading: 'areDoorsLoading', error: 'doorError' } as const
    const family = { ...lockerList, loaded: doors }
    addRequestCases(builder, family, ['lockers', 'free'], initialState, names)
  })
  const run = (...actions: UnknownAction[]) => actions.reduce(reduce, initialState)
  const filled = { ...none, lockers: ['a'], free: 1, areDoorsLoading: false, doorError: null }
  expect(run(request(), doors({ lockers: ['a'], free: 1 }))).toEqual(filled)
  const emptied = { ...none, free: 0, areDoorsLoading: false, doorError: 'offline' }
  expect(run(doors({ lockers: ['a'], free: 1 }), failed('offline'))).toEqual(emptied)
})

/*
 * Runs the home feature in a test store and checks what the mall slice holds after requests that
 * succeed, fail or find nothing usable on the phone. The service and the mall lookup are spies,
 * while the stored texts go through the real workers. Each test waits for the answer to its action
 * before it reads the state.
 */
import { unasked } from '@/core/requests/request'
import { answered } from '@/core/runWorkers'
import { setStorageText } from '@/core/settings/storage'
import { storageKeys } from '@/core/settings/storageKeys'
import { startTestStore } from '@/core/testStore'
import { home } from '@/features/home/feature'
import { homeService } from '@/features/home/feed/homeService'
import { actionCreators, mallInfo } from '@/features/home/homeActions'
import { mallDBHelper } from '@/features/malls/records/mallDBHelper'
import { enumValues } from '@/features/settings/settingsActions'

test('a failure keeps the phone prefixes', async () => {
  const hongKong = { value: '852', name: 'Hong Kong +852' }
  const fetchEnumValues = jest.spyOn(homeService, 'fetchEnumValues')
  fetchEnumValues.mockResolvedValueOnce({ PhonePrefix: [hongKong] })
  // The same store sees a success and then a failure, so the last check can tell kept values from
  // initial ones.
  fetchEnumValues.mockRejectedValueOnce('offline')
  const { dispatch, getState } = startTestStore(home)
  await answered(dispatch(actionCreators.fetchEnumValues()))
  expect(getState().mallInfo.enumValuesInfo).toEqual({ PhonePrefix: [hongKong] })
  const answer = await answered(dispatch(actionCreators.fetchEnumValues({ isSilent: false })))
  expect(enumValues.failed.match(answer)).toBe(true)
  expect(getState().mallInfo.enumValuesInfo).toEqual({ PhonePrefix: [hongKong] })
  // An alert is only shown to users who are waiting for the values.
  expect(fetchEnumValues.mock.calls).toEqual([[unasked], [{ isSilent: false }]])
})

// An id must be a number: the text "5" is refused just like unreadable JSON or nothing at all.
test.each([
  { stored: '{"id":5}', found: { id: 5 } },
  { stored: '{"id":"5"}', found: null },
  { stored: 'no JSON', found: null },
  { stored: null, found: null },
])('after a start with $stored the chosen mall is $found', async ({ stored, found }) => {
  const getMall = jest.spyOn(mallDBHelper, 'getMallObjById')
  // The lookup echoes the id it is given, so the mall found shows which id got there.
  getMall.mockReset().mockImplementation(id => ({ id }) as never)
  if (stored !== null) await setStorageText(storageKeys.CURRENT_MALL, stored)
  const store = startTestStore(home)
  await answered(store.dispatch(actionCreators.doInitialCheck()))
  // The initial check only dispatches the request for the mall. That second action has an answer
  // of its own, and without waiting for it the slice could still be loading.
  await answered(store.dispatched.find(mallInfo.request.match)!)
  const { mallInfo: slice } = store.getState()
  expect(slice).toMatchObject({ mallInfo: found, isLoading: false })
  expect(slice.error === null).toBe(found !== null)
})

// Nothing stored gives null, whereas an unreadable text makes the request fail, which counts as
// not shown.
test.each([
  { stored: null, isShown: null },
  { stored: 'true', isShown: true },
  { stored: 'no JSON', isShown: false },
])(
  'with $stored on the phone the introduction was shown: $isShown',
  async ({ stored, isShown }) => {
    if (stored !== null) await setStorageText(storageKeys.SHOW_VIP_INTRO, stored)
    const { dispatch, getState } = startTestStore(home)
    await answered(dispatch(actionCreators.doInitialCheckVIPIntro()))
    expect(getState().mallInfo.isShownVipIntro).toBe(isShown)
  },
)

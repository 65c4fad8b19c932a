import { answered } from '@/core/runWorkers'
import { startTestStore } from '@/core/testStore'
import { member } from '@/features/member/feature'
import { referralActions } from './referralActions'
import { referralService } from './referralService'

test("the referral page's window is read in local time, and outlasts a failed load", async () => {
  const file = { link: 'https://a.example/refer', onlineDate: '2021-03-01 13:30:00' }
  jest
    .spyOn(referralService, 'fetchReferral')
    .mockResolvedValueOnce({ ...file, offlineDate: '' })
    .mockRejectedValueOnce('offline')
  const { dispatch, getState } = startTestStore(member)
  const referral = {
    link: file.link,
    onlineDate: new Date(2021, 2, 1, 13, 30),
    offlineDate: null,
  }
  await answered(dispatch(referralActions.fetchReferral()))
  expect(getState().referral).toEqual({ referral, error: null })
  await answered(dispatch(referralActions.fetchReferral()))
  expect(getState().referral).toEqual({ referral, error: 'offline' })
})

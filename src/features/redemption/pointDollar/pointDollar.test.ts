import { answered } from '@/core/runWorkers'
import { startTestStore } from '@/core/testStore'
import { redemption } from '../feature'
import { pointDollarRate } from './pointDollarActions'
import { pointDollarService } from './pointDollarService'

test('the worth of a point is unknown while it loads, and after a failure', async () => {
  jest
    .spyOn(pointDollarService, 'fetchPointDollarConversionRate')
    .mockResolvedValueOnce({ content: 0.004 })
    .mockRejectedValueOnce('offline')
  const { dispatch, getState } = startTestStore(redemption)
  const rate = () => getState().pointDollarConversionRate.conversionRate
  await answered(dispatch(pointDollarRate.request('tch')))
  expect(rate()).toBe(0.004)
  const request = dispatch(pointDollarRate.request('tch'))
  expect(rate()).toBe(0)
  await answered(request)
  expect(rate()).toBeNull()
})

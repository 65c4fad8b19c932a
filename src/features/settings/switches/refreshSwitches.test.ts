import { startTestStore } from '@/core/testStore'
import { settings } from '@/features/settings/feature'
import { refreshSwitches } from './refreshSwitches'
import { zarvoJsonActions } from './zarvoJsonActions'
import { zarvoJsonService } from './zarvoJsonService'

test('the first visit goes on with the switches that the start asks for, later ones with new ones', () => {
  const ask = jest.spyOn(zarvoJsonService, 'fetchZarvoJson').mockResolvedValue({})
  startTestStore(settings).dispatch(zarvoJsonActions.requestZarvoJson())
  refreshSwitches()
  expect(ask).toHaveBeenCalledTimes(1)
  refreshSwitches()
  expect(ask).toHaveBeenCalledTimes(2)
})

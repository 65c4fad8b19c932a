import { answered } from '@/core/runWorkers'
import { startTestStore } from '@/core/testStore'
import { enumValuesService } from './enumValuesService'
import { home } from './feature'
import { enumValues } from './homeActions'

test('a phone prefix without a name is left out, and the others are offered', async () => {
  const hongKong = { value: '852', name: 'Hong Kong +852' }
  const fetchEnumValues = jest.spyOn(enumValuesService, 'fetchEnumValues')
  fetchEnumValues.mockResolvedValue({ PhonePrefix: [{ value: '853' } as never, hongKong] })
  const store = startTestStore(home)
  await answered(store.dispatch(enumValues.request()))
  expect(store.getState().mallInfo.enumValuesInfo).toEqual({ PhonePrefix: [hongKong] })
})

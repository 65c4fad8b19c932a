import { keyOf } from '../../keys'
import { startTestBackend, type TestBackend } from '../../testClient'

let backend: TestBackend
beforeAll(async () => {
  backend = await startTestBackend()
})
afterAll(() => backend.close())

type Facility = { queuetime?: string; PeopleCount?: number | string }

test('every queue has changed when the app asks again after ten minutes', async () => {
  const key = keyOf('SMART_TOILET_KEY')
  const ask = async () => {
    const path = `/washrooms/index?API_Key=${key}&GroupID=5&Sum=False`
    const { Result } = await backend.json<{ Result: { data: Facility[] } }>(path)
    const isClosed = ({ PeopleCount }: Facility) => PeopleCount === -1
    return Result.data
      .filter(facility => !isClosed(facility))
      .flatMap(({ queuetime, PeopleCount }) => queuetime ?? PeopleCount ?? [])
  }
  const before = await ask()
  const now = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 600_000)
  const after = await ask()
  now.mockRestore()
  expect(before).toHaveLength(8)
  expect(after.filter((queue, index) => queue === before[index])).toEqual([])
})

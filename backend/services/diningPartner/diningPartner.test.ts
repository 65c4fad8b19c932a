import { keyOf } from '../../keys'
import { startTestBackend, type TestBackend } from '../../testClient'

let backend: TestBackend
beforeAll(async () => {
  backend = await startTestBackend()
})
afterAll(() => backend.close())

test('while time goes by the queue moves on, and a meal gets ready', async () => {
  const memberToken = await backend.logIn()
  const ask = async () => {
    const queue = '/restaurant-queue/partner/get_queue.ashx?mall_id=5&q_id=1'
    const { currentQueue } = await backend.json<{ currentQueue: string }>(queue)
    const { content } = await backend.json<{ content: { orderStatus: string }[] }>(
      '/pickup-orders/realTimeOrderStatus',
      { headers: { 'x-api-key': keyOf('PICKUP_API_KEY') }, body: { memberToken, mallId: '000' } },
    )
    return [currentQueue, content[0]?.orderStatus]
  }
  expect(await ask()).toEqual(['A045', 'P'])
  const now = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 12 * 60_000)
  expect(await ask()).toEqual(['A057', 'R'])
  now.mockRestore()
})

/*
 * Takes one member's cards through changing and deleting the default, and checks after each step
 * which card is the default. The steps build on each other, so their order matters.
 */
import { keyOf } from '../../keys'
import { startTestBackend, type TestBackend } from '../../testClient'

let backend: TestBackend
beforeAll(async () => {
  backend = await startTestBackend()
})
afterAll(() => backend.close())

type Reply = { result: number; cardList: { cardId: string; default: boolean }[] }

const ask = (path: string, body: object) =>
  backend.json<Reply>(`/parking-payment${path}`, {
    headers: { 'x-api-key': keyOf('PARKING_PAYMENT_API_KEY') },
    body,
  })

test('a member has one default card, also after it was removed', async () => {
  const memberToken = await backend.logIn()
  const list = async () => (await ask('/listRegisteredCard', { memberToken })).cardList
  const defaults = async () => (await list()).filter(card => card.default).map(card => card.cardId)
  const [first, second, third] = (await list()).map(({ cardId }) => cardId)
  const of = (cardId?: string, memberId = '80426173') => ({ memberId, cardId })

  await ask('/setDefaultCard', of(third))
  expect(await defaults()).toEqual([third])
  // The card exists but not for this member, so the request is refused and the card is still there
  // for the next step.
  expect(await ask('/deleteCard', of(third, '80426207'))).toEqual({ result: 99 })
  await ask('/deleteCard', of(third))
  expect((await list()).map(({ cardId }) => cardId)).toEqual([first, second])
  // The deleted card was the default, so the first remaining one takes its place.
  expect(await defaults()).toEqual([first])
  expect(await ask('/listRegisteredCard', { memberToken: 'else' })).toEqual({ result: 10 })
})

import { configureStore, createAction, createReducer, Tuple } from '@reduxjs/toolkit'
import { addRequestCases } from '@/core/requestCases'
import { requestWorker } from '@/core/requestWorker'
import { answered, runWorkers } from '@/core/runWorkers'
import { worker } from '@/core/workers'
import { clearLoginData, emptiedAtLogout } from './memberSlice'

type Cards = { cards: string[]; isLoading: boolean; error: unknown }

const cardList = {
  request: createAction<string>('CARD_LIST_REQUEST'),
  loaded: createAction<string[]>('CARD_LIST_SUCCESS'),
  failed: createAction<unknown>('CARD_LIST_ERROR'),
}
const refresh = createAction('CARDS_REFRESH')
const initialState: Cards = { cards: [], isLoading: false, error: null }
const reducer = createReducer(initialState, builder => {
  addRequestCases(builder, cardList, 'cards', initialState)
})

test('the next member sees nothing of the last one, also when an answer comes late', async () => {
  const replies: (() => void)[] = []
  const askForCards = (member: string) =>
    new Promise<string[]>(resolve => replies.push(() => resolve([`card of ${member}`])))
  const store = configureStore({
    reducer: emptiedAtLogout(reducer),
    middleware: () =>
      new Tuple(
        runWorkers([
          requestWorker('question', cardList, ({ payload }) => askForCards(payload)),
          // Requests that are started by a late answer are late, too.
          worker(refresh, async (_action, { dispatch }) => {
            await Promise.resolve()
            dispatch(cardList.request('Ann'))
          }),
        ]),
      ),
  })
  const ask = (member: string) => answered(store.dispatch(cardList.request(member)))

  const first = ask('Ann')
  replies[0]?.()
  await first
  expect(store.getState().cards).toEqual(['card of Ann'])

  const late = ask('Ann')
  store.dispatch(refresh())
  store.dispatch(clearLoginData())
  expect(store.getState()).toEqual(initialState)

  const next = ask('Ben')
  replies[2]?.()
  await next
  replies[1]?.()
  expect(await late).toBeUndefined()
  replies[3]?.()
  await new Promise(resolve => setTimeout(resolve))
  expect(store.getState()).toEqual({ ...initialState, cards: ['card of Ben'] })
})

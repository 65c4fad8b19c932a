import { configureStore, createAction, Tuple } from '@reduxjs/toolkit'
import { worker } from '@/core/workers'
import { crashReporter } from '@/platform/crashReporter'
import { runWorkers } from './store'

const request = createAction<number>('LOCKERS_REQUEST')
const answer = createAction<number>('LOCKERS_REQUEST_SUCCESS')

test('a worker that fails stops neither the others nor its own next run', async () => {
  const log = jest.spyOn(crashReporter, 'log')
  const answers: number[] = []
  const workers = [
    worker(request, ({ payload }) => {
      if (payload === 1) throw new Error('slip')
    }),
    worker(request, async ({ payload }, { dispatch }) => {
      await Promise.resolve()
      dispatch(answer(payload))
    }),
    worker(answer, ({ payload }) => void answers.push(payload)),
  ]
  const store = configureStore({
    reducer: (count: number = 0) => count + 1,
    middleware: () => new Tuple(runWorkers(workers)),
  })

  store.dispatch(request(1))
  store.dispatch(request(2))
  await new Promise(resolve => setTimeout(resolve))

  expect(answers).toEqual([1, 2])
  expect(log).toHaveBeenCalledWith(expect.stringContaining('slip'))
})

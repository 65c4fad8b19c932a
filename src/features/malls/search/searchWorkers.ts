import { requestWorker } from '@/core/requestWorker'
import { worker } from '@/core/workers'
import { historyAddition, historyClearing, historyDeletion, historyLoad } from './searchActions'
import { searchDBHelper } from './searchDBHelper'

const addition = requestWorker('order', historyAddition, ({ payload: keyword }) => {
  searchDBHelper.addSearchHistoryItem(keyword)
  return keyword
})

export const searchWorkers = [
  requestWorker('question', historyLoad, () => searchDBHelper.fetchSearchHistory()),
  worker(historyAddition.request, (request, api) =>
    request.payload.trim() === '' ? undefined : addition.run(request, api),
  ),
  requestWorker('order', historyClearing, () => searchDBHelper.clearAllItems()),
  requestWorker('order', historyDeletion, ({ payload: keyword }) => {
    searchDBHelper.deleteHistoryItem(keyword)
    return keyword
  }),
]

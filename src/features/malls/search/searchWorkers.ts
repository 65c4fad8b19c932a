import { requestWorker } from '@/core/requestWorker'
import { worker } from '@/core/workers'
import { historyAddition, historyClearing, historyDeletion, historyLoad } from './searchActions'
import { searchDBHelper } from './searchDBHelper'

const addition = requestWorker(historyAddition, ({ payload: keyword }) => {
  searchDBHelper.addSearchHistoryItem(keyword)
  return keyword
})

export const searchWorkers = [
  requestWorker(historyLoad, () => searchDBHelper.fetchSearchHistory()),
  worker(historyAddition.request, (request, api) =>
    request.payload.trim() === '' ? undefined : addition.run(request, api),
  ),
  requestWorker(historyClearing, () => searchDBHelper.clearAllItems()),
  requestWorker(historyDeletion, ({ payload: keyword }) => {
    searchDBHelper.deleteHistoryItem(keyword)
    return keyword
  }),
]

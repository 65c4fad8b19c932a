import { localDatabase } from '@/core/database/localDatabase'
import { type Dispatching, worker } from '@/core/workers'
import { actionCreators, eventAnswers } from './eventActions'

function clearMyEvents({ dispatch }: Dispatching) {
  try {
    const database = localDatabase.current()
    database.write(() => database.objects('EventHistory').delete())
    dispatch(eventAnswers.myEventsCleared())
  } catch (error) {
    dispatch(eventAnswers.myEventsNotCleared(error))
  }
}

export const eventWorkers = [
  worker(actionCreators.clearMyEvents, (_action, api) => clearMyEvents(api)),
]

import { localDatabase } from '@/core/database/localDatabase'
import { requestWorker } from '@/core/requestWorker'
import { myEventsClearing } from './eventActions'

function clearMyEvents() {
  const database = localDatabase.current()
  database.write(() => database.objects('EventHistory').delete())
}

export const eventWorkers = [requestWorker(myEventsClearing, clearMyEvents)]

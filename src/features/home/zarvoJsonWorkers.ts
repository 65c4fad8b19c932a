import { type Dispatching, worker } from '@/core/workers'
import { zarvoJsonActions, zarvoJsonAnswers } from './zarvoJsonActions'
import { zarvoJsonService } from './zarvoJsonService'

async function loadZarvoJson({ dispatch }: Dispatching) {
  try {
    const zarvoJson = await zarvoJsonService.fetchZarvoJson()
    dispatch(zarvoJsonAnswers.zarvoJsonLoaded({ zarvoJson }))
  } catch (error) {
    dispatch(zarvoJsonAnswers.zarvoJsonFailed({ error }))
  }
}

export const zarvoJsonWorkers = [
  worker(zarvoJsonActions.requestZarvoJson, (_action, api) => loadZarvoJson(api)),
]

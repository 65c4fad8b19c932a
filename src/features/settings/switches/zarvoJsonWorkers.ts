import { requestWorker } from '@/core/requestWorker'
import { zarvoJson } from './zarvoJsonActions'
import { zarvoJsonService } from './zarvoJsonService'

export const zarvoJsonWorkers = [
  requestWorker('question', zarvoJson, () => zarvoJsonService.fetchZarvoJson()),
]

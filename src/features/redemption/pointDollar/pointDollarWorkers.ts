import { requestWorker } from '@/core/requestWorker'
import { pointDollarRate } from './pointDollarActions'

const loadService = async () => (await import('./pointDollarService')).pointDollarService

export const pointDollarWorkers = [
  requestWorker(
    'question',
    pointDollarRate,
    async () => (await loadService()).fetchPointDollarConversionRate(),
    { read: ({ content }) => content ?? null },
  ),
]

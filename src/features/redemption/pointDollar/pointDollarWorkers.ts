import { requestWorker } from '@/core/requestWorker'
import { pointDollarRate } from './pointDollarActions'

const loadService = async () => (await import('./pointDollarService')).pointDollarService

export const pointDollarWorkers = [
  requestWorker(
    'question',
    pointDollarRate,
    async ({ meta }) => (await loadService()).fetchPointDollarConversionRate(meta),
    { read: ({ content }) => content ?? null },
  ),
]

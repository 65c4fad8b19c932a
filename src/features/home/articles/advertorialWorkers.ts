/*
 * Ties two requests for article lists to one service, which is imported only when a request runs.
 */
import { requestWorker } from '@/core/requestWorker'
import { advertorial, qvAdvertorial } from './advertorialActions'

const loadService = async () => (await import('./advertorialService')).advertorialService

export const advertorialWorkers = [
  requestWorker('question', advertorial, async () => (await loadService()).fetchAdvertorial(), {
    read: reply => reply.storyList,
  }),
  requestWorker('question', qvAdvertorial, async () => (await loadService()).fetchQVAdvertorial(), {
    // This reply holds its list one level deeper, under content.
    read: reply => reply.content.storyList,
  }),
]

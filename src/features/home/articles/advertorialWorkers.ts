import { requestWorker } from '@/core/requestWorker'
import { readEntries } from '@/core/values/fileValues'
import { advertorial, qvAdvertorial } from './advertorialActions'
import type { Story } from './advertorialService'

const loadService = async () => (await import('./advertorialService')).advertorialService

const readStories = (list: unknown) => readEntries<Story>(list, ({ postId }) => Boolean(postId))

export const advertorialWorkers = [
  requestWorker(advertorial, async () => (await loadService()).fetchAdvertorial(), {
    anyStatus: true,
    read: ({ storyList }) => readStories(storyList),
  }),
  requestWorker(qvAdvertorial, async () => (await loadService()).fetchQVAdvertorial(), {
    anyStatus: true,
    read: ({ content }) => readStories(content?.storyList),
  }),
]

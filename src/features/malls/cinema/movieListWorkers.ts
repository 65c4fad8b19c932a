import { fetchText } from '@/core/requests/fetchText'
import { requestWorker } from '@/core/requestWorker'
import type { Film } from './films'
import { movieList } from './movieListActions'

type Listing = { results?: Film[] }

export const movieListWorkers = [
  requestWorker(movieList, ({ payload: url }) => fetchText<Listing>(url), {
    read: ({ results }) => results ?? null,
    anyStatus: true,
    onlyLatest: true,
  }),
]

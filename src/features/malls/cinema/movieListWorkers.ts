import { fetchText } from '@/core/requests/fetchText'
import { requestWorker } from '@/core/requestWorker'
import { filmListing } from './films'
import { movieList } from './movieListActions'

export const movieListWorkers = [
  requestWorker(
    'question',
    movieList,
    ({ payload: { url, isSilent } }) => fetchText(url, filmListing, { isSilent }),
    { read: ({ results }) => results },
  ),
]

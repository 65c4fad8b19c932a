import { logFailure } from '@/core/reports/reportFailure'
import type { Patience } from '@/core/requests/request'
import { worker } from '@/core/workers'
import { parkingVacancies } from './parkingVacanciesActions'

async function loadVacancies(mallIds: readonly number[], patience?: Patience) {
  const { parkingDBHelper } = await import('./parkingDBHelper')
  const refreshed = parkingDBHelper.fetchParkingDataFromServer(mallIds, patience)
  await refreshed.catch(logFailure('The car parks could not be brought up to date'))
  const vacancies = await parkingDBHelper.getUpdatedParkingDataForMalls(mallIds)
  // Those that the phone knows from before will do.
  if (vacancies.length === 0) await refreshed
  return vacancies
}

let latest: readonly number[] = []

export const parkingVacanciesWorkers = [
  worker(parkingVacancies.request, async ({ payload: mallIds, meta }, { dispatch }) => {
    latest = mallIds
    const answer = await loadVacancies(mallIds, meta).then(
      parkingVacancies.loaded,
      parkingVacancies.failed,
    )
    // Other malls' car parks would stand under the wrong name. The same malls' are welcome also where they
    // were asked for again meanwhile: a dead feed holds every answer back for a minute.
    const isWanted = parkingVacancies.loaded.match(answer)
      ? mallIds.join() === latest.join()
      : mallIds === latest
    return isWanted ? dispatch(answer) : undefined
  }),
]

import { worker } from '@/core/workers'
import { parkingVacancies } from './parkingVacanciesActions'

async function loadVacancies(mallIds: readonly number[]) {
  const { parkingDBHelper } = await import('./parkingDBHelper')
  await parkingDBHelper.fetchParkingDataFromServer(mallIds)
  return parkingDBHelper.getUpdatedParkingDataForMalls(mallIds)
}

let latest: readonly number[] = []

export const parkingVacanciesWorkers = [
  worker(parkingVacancies.request, async ({ payload: mallIds }, { dispatch }) => {
    latest = mallIds
    const answer = await loadVacancies(mallIds).then(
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

import { briefly } from '@/core/briefly'
import { logFailure } from '@/core/reports/reportFailure'
import type { Patience } from '@/core/requests/request'
import { requestWorker } from '@/core/requestWorker'
import { parkingVacancies } from './parkingVacanciesActions'
import type { CarParkVacancy } from './parkingVacanciesReducer'

type Show = (known: CarParkVacancy[]) => void

const logged = logFailure('The car parks could not be brought up to date')

async function loadMall(mallId: number, patience: Patience | undefined, show: Show) {
  const { parkingDBHelper } = await import('./parkingDBHelper')
  const refreshed = parkingDBHelper.fetchParkingDataFromServer([mallId], patience)
  const areKnown = parkingDBHelper.getParkingListByMall(mallId).length > 0
  // Car parks that the phone knows wait only briefly for their mall's new file.
  await (areKnown ? briefly(refreshed.catch(logged)) : refreshed)
  return parkingDBHelper.getUpdatedParkingDataForMalls([mallId], show)
}

/** Loads the malls side by side. A failure counts only if no car park is known in any of them. */
async function loadVacancies(
  mallIds: readonly number[],
  patience: Patience | undefined,
  show: Show,
) {
  const malls = mallIds.map((): CarParkVacancy[] => [])
  const loading = mallIds.map(async (mallId, place) => {
    malls[place] = await loadMall(mallId, patience, known => {
      malls[place] = known
      show(malls.flat())
    })
  })
  await Promise.allSettled(loading)
  const vacancies = malls.flat()
  if (vacancies.length === 0) await Promise.all(loading)
  return vacancies
}

export const parkingVacanciesWorkers = [
  requestWorker('question', parkingVacancies, ({ payload: mallIds, meta }, { show }) =>
    loadVacancies(mallIds, meta, known => show(parkingVacancies.known(known))),
  ),
]

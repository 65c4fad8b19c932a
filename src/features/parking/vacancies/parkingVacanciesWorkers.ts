import { requestWorker } from '@/core/requestWorker'
import { parkingVacancies } from './parkingVacanciesActions'

export const parkingVacanciesWorkers = [
  requestWorker(
    parkingVacancies,
    async ({ payload: mallIds }) => {
      const { parkingDBHelper } = await import('./parkingDBHelper')
      await parkingDBHelper.fetchParkingDataFromServer(mallIds)
      return parkingDBHelper.getUpdatedParkingDataForMalls(mallIds)
    },
    // They would stand under another mall's name.
    { onlyLatest: true },
  ),
]

import { requestWorker } from '@/core/requestWorker'
import { floorPlanDBHelper, isFloorListOf } from '@/features/malls/records/floorPlanDBHelper'
import { mallService } from '@/features/malls/records/mallService'
import { floorPlan } from './floorPlanActions'

export const floorPlanWorkers = [
  requestWorker('question', floorPlan, ({ payload: mallId }) => mallService.getMallData(mallId), {
    read(mallData, { payload: mallId }) {
      const floors = floorPlanDBHelper.createFloorPlanDB(mallData)
      if (!isFloorListOf(mallId, floors)) throw new Error('The floors are those of another mall.')
      return floors
    },
  }),
]

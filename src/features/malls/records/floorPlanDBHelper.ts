import { localDatabase } from '@/core/database/localDatabase'
import type { LangText } from '@/core/database/records'
import { getInfoByLanguageObj } from '@/core/language/i18nHelpers'
import { getInfoByData, type Phase } from './jsonTexts'
import type { MallDataFile } from './mallService'

/** A floor as the file of its mall lists it. */
export type FloorEntry = {
  mallId: number | string
  id: number | string
  phaseId: number | string
  floor: LangText
  /** The address of the plan's picture. */
  uploadFloorPlan: string
}

export type Floor = { floor: string; id: FloorEntry['id']; image: string }

/** A file has no floors, which another look at it won't change. */
export class NoFloorPlansError extends Error {}

const mallIdOf = (floors: readonly FloorEntry[]) => Number.parseInt(String(floors[0]?.mallId), 10)

export const isFloorListOf = (mallId: number, floors: readonly FloorEntry[]) =>
  mallIdOf(floors) === mallId

/** The floor plans of the one mall whose plans were last opened. */
export const floorPlanDBHelper = {
  /** Throws when the file lists no floor. */
  createFloorPlanDB(mallData: MallDataFile | null | undefined): FloorEntry[] {
    if (mallData) {
      const floors = mallData.floorplan as FloorEntry[] | undefined
      if (!floors?.[0]) throw new NoFloorPlansError('The mall has no floor plans.')
      const database = localDatabase.current()
      database.write(() => {
        database.objects('FloorPlan').delete()
        database.create('FloorPlan', { mallId: mallIdOf(floors), info: JSON.stringify(floors) })
      })
    }
    return floorPlanDBHelper.fetchFloorPlans()
  },
  fetchFloorPlans(): FloorEntry[] {
    return getInfoByData(localDatabase.current().objects('FloorPlan')[0]?.info)
  },
  /** One list of floors for each phase of the mall. */
  getFloorplanWithPhaseInfo(phases: readonly Phase[], floors: readonly FloorEntry[]): Floor[][] {
    return phases.map(phase =>
      floors
        .filter(({ phaseId }) => phaseId === phase.phaseId)
        .map(({ id, floor, uploadFloorPlan }) => ({
          floor: getInfoByLanguageObj(floor),
          id,
          image: uploadFloorPlan,
        })),
    )
  },
}

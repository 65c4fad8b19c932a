import { localDatabase } from '@/core/database/localDatabase'
import { getInfoByLanguageObj } from '@/core/language/i18nHelpers'
import {
  id,
  langText,
  optional,
  or,
  read,
  shape,
  storedList,
  text,
  type ValueOf,
  wholeNumber,
} from '@/core/requests/readers'
import { getInfoByData, type Phase } from './jsonTexts'
import type { MallDataFile } from './mallService'

export const floorEntry = shape({
  mallId: optional(wholeNumber),
  id,
  phaseId: optional(id),
  floor: or(langText, { en: '', sc: '', tc: '' }),
  uploadFloorPlan: or(text, ''),
})
export type FloorEntry = ValueOf<typeof floorEntry>

export type Floor = { floor: string; id: FloorEntry['id']; image: string }

/** The file contains no floors, so trying again does not help. */
export class NoFloorPlansError extends Error {}

const mallIdOf = (floors: readonly FloorEntry[]) =>
  floors.find(({ mallId }) => mallId !== undefined)?.mallId

export const isFloorListOf = (mallId: number, floors: readonly FloorEntry[]) =>
  mallIdOf(floors) === mallId

/** The floor plans of the mall that was opened last. */
export const floorPlanDBHelper = {
  /** Throws if the file contains no floors. */
  createFloorPlanDB(mallData: MallDataFile | null | undefined): FloorEntry[] {
    if (mallData) {
      const floors = read(storedList(floorEntry), mallData.floorplan ?? [])
      if (floors.length === 0) throw new NoFloorPlansError('The mall has no floor plans.')
      const mallId = mallIdOf(floors)
      if (mallId === undefined) throw new Error('The floor plans name no mall.')
      const database = localDatabase.current()
      database.write(() => {
        database.objects('FloorPlan').delete()
        database.create('FloorPlan', { mallId, info: JSON.stringify(floors) })
      })
    }
    return floorPlanDBHelper.fetchFloorPlans()
  },
  fetchFloorPlans(): FloorEntry[] {
    return getInfoByData(localDatabase.current().objects('FloorPlan')[0]?.info)
  },
  /** The floors of each phase of the mall. */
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

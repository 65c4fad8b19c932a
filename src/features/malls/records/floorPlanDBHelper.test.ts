import { startEmptyDatabase } from '@/core/database/localDatabase'
import { i18n } from '@/core/language/i18n'
import { floorPlanDBHelper } from './floorPlanDBHelper'
import { getPhaseObjByData } from './jsonTexts'

const floor = (id: number, phaseId: number) => ({
  mallId: '5',
  id,
  phaseId,
  floor: { en: `L${id}`, sc: `${id}楼`, tc: `${id}樓` },
  uploadFloorPlan: `/${id}.png`,
})

test('shows the floors of the mall last opened by phase', () => {
  startEmptyDatabase()
  i18n.locale = 'en'
  expect(floorPlanDBHelper.fetchFloorPlans()).toEqual([])
  floorPlanDBHelper.createFloorPlanDB({ floorplan: [floor(9, 1)] })
  const floors = floorPlanDBHelper.createFloorPlanDB({
    floorplan: [floor(1, 2), floor(2, 2), floor(3, 7)],
  })
  const phases = getPhaseObjByData('[{"phase_id":1,"phone":""},{"phase_id":2,"phone":""}]')
  expect(floorPlanDBHelper.getFloorplanWithPhaseInfo(phases, floors)).toEqual([
    [],
    [
      { floor: 'L1', id: 1, image: '/1.png' },
      { floor: 'L2', id: 2, image: '/2.png' },
    ],
  ])
  expect(() => floorPlanDBHelper.createFloorPlanDB({})).toThrow()
  expect(floorPlanDBHelper.fetchFloorPlans()).toHaveLength(3)
})

import { startEmptyDatabase } from '@/core/database/localDatabase'
import { mallDBHelper } from '@/features/malls/records/mallDBHelper'
import { mallAnswers } from '@/features/malls/selection/mallSelectionActions'
import { updateMallHeaderIdx } from '@/ui/mallPicker/mallPickerActions'
import { mallPickerReducer } from './mallPickerReducer'

beforeEach(startEmptyDatabase)

test('the selected mall keeps its place in the menu', () => {
  const [orba, vesk] = mallDBHelper.createMalls({ mall: [{ id: 4 }, { id: 9 }] }, [])
  let state = mallPickerReducer(undefined, updateMallHeaderIdx(9))
  expect(state).toMatchObject({ selectedMall: 9, previousMall: 1, menuIndex: -1, mallInfo: vesk })

  state = mallPickerReducer(state, mallAnswers.menuBuilt([orba!, vesk!]))
  expect(state.menuIndex).toBe(1)

  state = mallPickerReducer(state, updateMallHeaderIdx(0))
  expect(state).toMatchObject({ selectedMall: 0, previousMall: 9, menuIndex: 0, mallInfo: null })
})

test('the selected mall follows a newer file', () => {
  const load = (en: string) =>
    mallDBHelper.updateMalls({ mall: [{ id: 4, open_hour: { en } }] }, [])
  load('10:00 - 22:00')
  let state = mallPickerReducer(undefined, updateMallHeaderIdx(4))
  state = mallPickerReducer(state, mallAnswers.mallsLoaded(load('11:00 - 21:00')))
  expect(state.mallInfo?.open_hour).toContain('11:00 - 21:00')
})

import { startEmptyDatabase } from '@/core/database/localDatabase'
import { mallDBHelper } from '@/features/malls/records/mallDBHelper'
import { mallAnswers } from '@/features/malls/selection/mallSelectionActions'
import { updateMallHeaderIdx } from '@/ui/mallPicker/mallPickerActions'
import { mallPickerReducer } from './mallPickerReducer'

test('the selected mall keeps its place in the menu', () => {
  startEmptyDatabase()
  const [orba, vesk] = mallDBHelper.createMalls({ mall: [{ id: 4 }, { id: 9 }] }, [])
  let state = mallPickerReducer(undefined, updateMallHeaderIdx(9))
  expect(state).toMatchObject({ selectedMall: 9, previousMall: 1, menuIndex: -1, mallInfo: vesk })

  state = mallPickerReducer(state, mallAnswers.menuBuilt([orba!, vesk!]))
  expect(state.menuIndex).toBe(1)

  state = mallPickerReducer(state, updateMallHeaderIdx(0))
  expect(state).toMatchObject({ selectedMall: 0, previousMall: 9, menuIndex: 0, mallInfo: null })
})

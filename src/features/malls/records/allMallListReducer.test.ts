import { mallAnswers } from '@/features/malls/selection/mallSelectionActions'
import { allMallListReducer } from './allMallListReducer'

test('a load that goes well forgets the failure before it, which would be reported again', () => {
  const refused = { status: 500, data: null, headers: {} }
  const failed = allMallListReducer(undefined, mallAnswers.mallsFailed(refused))
  expect(failed.error).toEqual(refused)
  expect(allMallListReducer(failed, mallAnswers.mallsLoaded([])).error).toBeNull()
})

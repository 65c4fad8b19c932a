import { answered } from '@/core/runWorkers'
import { startTestStore } from '@/core/testStore'
import { home } from '../feature'
import { actionCreators } from './advertorialActions'
import { advertorialService, type Story } from './advertorialService'

const text = { en: 'A', tc: '甲', sc: '甲' }
const story = (postId: number): Story => ({
  postId,
  categoryId: 1,
  thumbnail: text,
  headline: text,
})

test('stories of either feed take the place of others, and a failure of one keeps them', async () => {
  const { fetchAdvertorialActon: older, fetchQVAdvertorialAction: newer } = actionCreators
  const fetchOlder = jest.spyOn(advertorialService, 'fetchAdvertorial')
  const fetchNewer = jest.spyOn(advertorialService, 'fetchQVAdvertorial')
  const { dispatch, getState } = startTestStore(home)
  const storiesAfter = async (request: ReturnType<typeof older | typeof newer>) => {
    await answered(dispatch(request))
    return getState().advertorial.advertorialState.advertorialPayload
  }
  fetchOlder.mockResolvedValueOnce({ storyList: [story(1)] })
  expect(await storiesAfter(older())).toEqual([story(1)])
  fetchNewer.mockResolvedValueOnce({ content: { storyList: [story(2)] } })
  expect(await storiesAfter(newer())).toEqual([story(2)])
  fetchNewer.mockRejectedValueOnce('A reply makes no sense')
  expect(await storiesAfter(newer())).toEqual([story(2)])
  fetchOlder.mockRejectedValueOnce('offline')
  expect(await storiesAfter(older())).toEqual([story(2)])
})

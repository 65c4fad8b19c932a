import { startEmptyDatabase } from '@/core/database/localDatabase'
import type { MemberMall } from '@/core/member/memberReplies'
import { memberService } from '@/core/member/memberService'
import { actionCreators, mallAnswers } from '@/features/malls/selection/mallSelectionActions'
import { retriveMalls } from '@/ui/mallPicker/mallPickerActions'
import { mallDBHelper } from './mallDBHelper'
import { mallService } from './mallService'
import { loadMalls, restoreSelection } from './mallWorkers'

const mall = [{ id: 5 }, { id: 6, district: 1 }]
const getAllMalls = jest.spyOn(mallService, 'getAllMalls')
const getMallList = jest.spyOn(memberService, 'getMallList')
const answerMembers = (status: string, ...mallIds: number[]) => {
  const mallList = mallIds.map(mallId => ({ mallId }) as MemberMall)
  getMallList.mockResolvedValue({ status, message: '', content: { mallList } })
}

async function load(fetchParticipatedMalls = true) {
  const answers: unknown[] = []
  const dispatch = (action: never) => answers.push(action)
  await loadMalls(retriveMalls({ isFetchLocal: false, fetchParticipatedMalls }), {
    dispatch,
  } as never)
  expect(answers).toHaveLength(1)
  return answers[0]
}
const stored = () => mallAnswers.mallsLoaded(mallDBHelper.fetchMalls())

beforeEach(() => {
  startEmptyDatabase()
  getAllMalls.mockResolvedValue({ mall })
})

test('the first malls come together with those of the programme, or not at all', async () => {
  answerMembers('S000')
  expect(await load()).toEqual(mallAnswers.mallsFailed(null))
  answerMembers('F000', 5)
  expect(await load()).toEqual(mallAnswers.mallsFailed(null))
  answerMembers('S000', 5)
  expect(await load(false)).toEqual(mallAnswers.mallsFailed(null))
  expect(mallDBHelper.fetchMalls()).toEqual([])

  expect(await load()).toEqual(stored())
  expect(mallDBHelper.getAllMallIdList()).toEqual([5, 6])
  expect(mallDBHelper.getParticipatedMallIdList()).toEqual([5])
})

test('after the loss of the database, the selected mall is a favourite again', async () => {
  jest.spyOn(mallService, 'initialLoad').mockResolvedValueOnce('{"id":6}')
  answerMembers('S000', 5)
  expect(await load()).toEqual(stored())
  const favorite = { id: 6, mall: { id: 6, isFavorite: true } }
  expect(mallDBHelper.fetchSortedFavoriteMalls()).toMatchObject([favorite])
})

test('later loads follow the programme, and keep its malls when it does not answer well', async () => {
  answerMembers('S000', 5)
  await load()
  answerMembers('S000', 6)
  expect(await load()).toEqual(stored())
  expect(mallDBHelper.getParticipatedMallIdList()).toEqual([6])

  answerMembers('F000')
  getAllMalls.mockResolvedValue({ mall: [...mall, { id: 7 }] })
  expect(await load()).toEqual(stored())
  getMallList.mockRejectedValueOnce('offline')
  getAllMalls.mockResolvedValue({ mall: [...mall, { id: 8 }] })
  expect(await load()).toEqual(stored())
  expect(mallDBHelper.getAllMallIdList()).toEqual([5, 6, 7, 8])
  expect(mallDBHelper.getParticipatedMallIdList()).toEqual([6])
})

test('a load that ends after another one keeps the favourites chosen in between', async () => {
  answerMembers('S000', 5)
  let answerLate = (_: { mall: typeof mall }) => {}
  getAllMalls.mockReturnValueOnce(new Promise(resolve => (answerLate = resolve)))
  const lateLoad = load()
  await load()
  mallDBHelper.createFavoriteMalls([{ id: 6 }])
  answerLate({ mall })
  await lateLoad
  expect(mallDBHelper.fetchSortedFavoriteMalls()[0]?.mall?.isFavorite).toBe(true)
})

test.each(['offline', { status: 500, data: null, headers: {} }])(
  'a failed request is answered with its failure: %j',
  async failure => {
    getMallList.mockRejectedValueOnce(failure)
    expect(await load()).toEqual(mallAnswers.mallsFailed(failure))
  },
)

test.each([
  { name: 'a selection', read: () => Promise.resolve('{"id":5}'), text: '{"id":5}' },
  { name: 'none', read: () => Promise.resolve(null), text: undefined },
  { name: 'a broken storage', read: () => Promise.reject(new Error('full')), text: undefined },
])('the initial check answers with what is stored: $name', async ({ read, text }) => {
  jest.spyOn(mallService, 'initialLoad').mockImplementation(read)
  const dispatch = jest.fn()
  await restoreSelection({ dispatch })
  expect(dispatch).toHaveBeenCalledWith(actionCreators.selectedMall(text))
})

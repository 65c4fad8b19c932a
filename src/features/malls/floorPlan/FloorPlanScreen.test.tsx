import 'react-native-gesture-handler/jestSetup'
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { Image } from 'react-native'
import { startEmptyDatabase } from '@/core/database/localDatabase'
import { i18n } from '@/core/language/i18n'
import { startTestStore } from '@/core/testStore'
import { malls } from '@/features/malls/feature'
import { mallDBHelper } from '@/features/malls/records/mallDBHelper'
import { mallService } from '@/features/malls/records/mallService'
import { renderScreen } from '@/ui/renderScreen'
import { fetchFloorPlan } from './floorPlanActions'
import { FloorPlanScreen } from './FloorPlanScreen'

const getMallData = jest.spyOn(mallService, 'getMallData')

const phase = (phase_id: number, en: string) => ({ phase_id, phase_name: { en }, phone: '' })
const floor = (id: number, phaseId: number, mallId: number | string = 5) => ({
  mallId,
  id,
  phaseId,
  floor: { en: `L${id}`, sc: '', tc: '' },
  uploadFloorPlan: `https://plans.example/${id}.png`,
})
const floorplan = [floor(1, 7), floor(2, 7), floor(3, 8), floor(4, 8)]

beforeEach(() => {
  i18n.locale = 'en'
  startEmptyDatabase()
  const phases = [phase(7, 'Atrium'), phase(8, 'Terrace'), phase(9, 'Roof')]
  mallDBHelper.createMalls({ mall: [{ id: 5, phase: phases }, { id: 6 }] }, [])
  getMallData.mockReset().mockResolvedValue({ floorplan })
  jest.spyOn(Image, 'getSize').mockImplementation((_uri, succeed) => succeed?.(3000, 2000))
})

function open(floorId?: string) {
  const store = startTestStore(malls)
  renderScreen(FloorPlanScreen, { mall: mallDBHelper.getMallObjById(5)!, floorId })
  return store
}

const press = (name: string) => fireEvent.press(screen.getByRole('tab', { name }))
const findChosen = (name: string) => screen.findByRole('tab', { name, selected: true })
const findPicture = async (id: number) => {
  const isPlan = ({ props }: { props: { source?: { uri?: string } } }) =>
    props.source?.uri === `https://plans.example/${id}.png`
  await waitFor(() => expect(screen.UNSAFE_root.findAll(isPlan)).not.toHaveLength(0))
}

test.each([
  { floorId: '4', phase: 'Terrace', level: 'L4', id: 4 },
  { floorId: '99', phase: 'Atrium', level: 'L1', id: 1 },
  { floorId: '', phase: 'Atrium', level: 'L1', id: 1 },
])('the floor "$floorId" is on $phase, $level', async ({ floorId, phase, level, id }) => {
  open(floorId)
  await findChosen(level)
  await findChosen(phase)
  await findPicture(id)
})

test('a building that is pressed before the floors are there opens on its first floor', async () => {
  open('2')
  press('Terrace')
  await findChosen('L3')
  press('L4')
  await findPicture(4)
  press('Roof')
  expect(screen.getByText('No record found')).toBeOnTheScreen()
  expect(screen.queryByRole('tab', { name: 'L4' })).toBeNull()
})

test('what could not be loaded can be asked for again, the floors and then the picture', async () => {
  getMallData.mockRejectedValueOnce('offline')
  jest.spyOn(Image, 'getSize').mockImplementationOnce((_uri, _succeed, fail) => fail?.(null))
  open()
  const findTryAgain = () => screen.findByRole('button', { name: 'Try Again' })
  fireEvent.press(await findTryAgain())
  await findChosen('L1')
  fireEvent.press(await findTryAgain())
  await findPicture(1)
})

test('a floor that makes no sense costs itself alone', async () => {
  const bare = { id: 3, phaseId: 8 }
  getMallData.mockResolvedValue({ floorplan: [null, bare, { ...floor(4, 8), floor: null }] })
  open('4')
  await findChosen('Terrace')
  await findPicture(4)
})

test.each([null, undefined, []])('a mall with the floors %j says that it has none', async list => {
  getMallData.mockResolvedValue({ floorplan: list })
  open()
  expect(await screen.findByText('No record found')).toBeOnTheScreen()
  expect(screen.queryByRole('button', { name: 'Try Again' })).toBeNull()
})

test('the floors of another mall are not shown, whenever they come', async () => {
  let answerLate = (_mallData: object) => {}
  getMallData.mockReturnValueOnce(new Promise(resolve => (answerLate = resolve)))
  const { dispatch, getState } = startTestStore(malls)
  dispatch(fetchFloorPlan(6))
  renderScreen(FloorPlanScreen, { mall: mallDBHelper.getMallObjById(5)! })
  await findChosen('L1')
  await act(() => Promise.resolve(answerLate({ floorplan: [floor(9, 7, '6')] })))
  expect(getState().floorPlan.floorPlans).toEqual(floorplan)
  expect(screen.getByRole('tab', { name: 'L1' })).toBeOnTheScreen()
})

test.each([
  { what: 'that lists the floors of another mall', file: { floorplan: [floor(9, 7, '6')] } },
  { what: 'whose floors name no mall', file: { floorplan: [floor(9, 7, 'none')] } },
  { what: 'without a floor that makes sense', file: { floorplan: [null] } },
])('a file $what is a failure', async ({ file }) => {
  getMallData.mockResolvedValue(file)
  const { getState } = open()
  await screen.findByRole('button', { name: 'Try Again' })
  expect(getState().floorPlan).toMatchObject({ floorPlans: [], error: expect.any(Error) as Error })
})

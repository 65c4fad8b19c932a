import { StackActions } from '@react-navigation/native'
import { act, fireEvent, screen } from '@testing-library/react-native'
import { startEmptyDatabase } from '@/core/database/localDatabase'
import { NavigationService } from '@/core/navigation'
import { startTestStore } from '@/core/testStore'
import { malls as feature } from '@/features/malls/feature'
import { mallDBHelper } from '@/features/malls/records/mallDBHelper'
import { links } from '@/platform/links'
import { updateMallHeaderIdx } from '@/ui/mallPicker/mallPickerActions'
import { renderScreen } from '@/ui/renderScreen'
import { MallsInfoScreen } from './MallsInfoScreen'
import { PopUpScreen } from './PopUpScreen'

const openLink = jest.spyOn(links, 'open').mockResolvedValue()

const text = (en: string) => ({ en, tc: '', sc: '' })
const phoneNumbers = ['3555 0105', '3555 0106']
const solane = {
  id: 5,
  mall_name: text('Solane Place'),
  loc_short: text('Causeway Bay'),
  phone: ['3555 0105', null, '3555 0106'],
  email: ['hello@solane.example'],
  email_for_comment_form: 'forms@solane.example',
  website_url: 'https://solane.example',
  weibo_url: 'https://weibo.example/solane',
  twitter_url: 'https://twitter.example/solane',
  phase: [
    { phase_id: 1, phase_name: text('Atrium'), phone: '3555 0105' },
    null,
    { phase_id: 2, phase_name: text(''), phone: '3555 0115' },
    { phase_id: 3, phase_name: text('Terrace'), phone: null },
  ],
}
const fenwick = { id: 40, mall_name: text('Fenwick Row'), email: ['hello@fenwick.example'] }

function openInfo(mallId: number) {
  startEmptyDatabase()
  mallDBHelper.createMalls({ mall: [solane, fenwick] }, [])
  const store = startTestStore({ reducers: feature.reducers })
  store.dispatch(updateMallHeaderIdx(mallId))
  return { store, moves: renderScreen(MallsInfoScreen) }
}
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }))

test('a mall tells what it has, and nothing of what it lacks', async () => {
  const { moves } = openInfo(5)
  expect(screen.getByText('Atrium :  3555 0105\n 3555 0115')).toBeOnTheScreen()
  expect(screen.getAllByRole('link')).toEqual([screen.getByRole('link', { name: 'Weibo' })])
  press('Call')
  expect(moves).toEqual([['PopUp', { phoneNumbers }]])
  press('Email')
  await act(async () => Promise.resolve())
  expect(openLink).toHaveBeenLastCalledWith('mailto:hello@solane.example')

  openInfo(40)
  expect(screen.getByText('hello@fenwick.example')).toBeOnTheScreen()
  expect(screen.getByRole('button', { name: 'Direction' })).toBeOnTheScreen()
  for (const name of ['Call', 'Website', 'Email']) {
    expect(screen.queryByRole('button', { name })).toBeNull()
  }
})

test('the page follows the choice of a mall, and leaves for all malls once it is in front', () => {
  const { store, moves } = openInfo(5)
  act(() => void store.dispatch(updateMallHeaderIdx(40)))
  expect(screen.getByText('Fenwick Row')).toBeOnTheScreen()
  act(() => {
    NavigationService.getNavigator()?.dispatch(StackActions.push('Tested'))
  })
  expect(moves).toEqual([])

  const home = [['RESET'], ['Home']]
  act(() => void store.dispatch(updateMallHeaderIdx(1)))
  expect(moves).toEqual(home)
  act(() => NavigationService.goBack())
  expect(moves).toEqual([...home, ...home])
})

test('a dialled number leaves the choice open, as the next one may be wanted', async () => {
  renderScreen(PopUpScreen, { phoneNumbers })
  press('3555 0106')
  await act(async () => Promise.resolve())
  expect(openLink).toHaveBeenLastCalledWith('telprompt:3555 0106')
  expect(screen.getByText('3555 0105')).toBeOnTheScreen()
})

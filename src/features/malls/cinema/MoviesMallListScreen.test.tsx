import { act, fireEvent, screen } from '@testing-library/react-native'
import { Alert } from 'react-native'
import { startEmptyDatabase } from '@/core/database/localDatabase'
import { startTestStore } from '@/core/testStore'
import { malls as feature } from '@/features/malls/feature'
import { mallDBHelper } from '@/features/malls/records/mallDBHelper'
import { location, type Place } from '@/platform/location'
import { renderScreen, settle } from '@/ui/renderScreen'
import { MoviesMallListScreen } from './MoviesMallListScreen'

jest.mock('@/platform/location', () => ({
  location: { getPermission: jest.fn(), getCurrentPosition: jest.fn() },
}))
const { getPermission, getCurrentPosition } = jest.mocked(location)

const mall = (id: number, en: string, loc_latitude: number, hasCinema = true) => ({
  id,
  mall_name: { en },
  loc_latitude,
  loc_longitude: 114.2,
  movie_url: hasCinema ? { en: `https://films.example/${id}` } : '',
})
const byName = ['Astel Gate', 'Nimbra', 'Vesk']
const byDistance = ['Nimbra', 'Vesk', 'Astel Gate']
const shown = () => screen.getAllByText(/^(Astel Gate|Nimbra|Solane|Vesk)$/).map(textOf)
const textOf = ({ props }: { props: { children?: unknown } }) => props.children
const choose = (order: string) => fireEvent.press(screen.getByRole('tab', { name: order }))

let tellPosition: (place: Place) => Promise<void>
beforeEach(() => {
  startEmptyDatabase()
  mallDBHelper.createMalls(
    {
      mall: [
        mall(21, 'Vesk', 22.31),
        mall(5, 'Solane', 22.3, false),
        mall(31, 'Astel Gate', 22.39),
        mall(29, 'Nimbra', 22.3),
      ],
    },
    [],
  )
  getPermission.mockResolvedValue('authorizedWhenInUse')
  getCurrentPosition.mockImplementation(
    () =>
      new Promise(resolve => {
        tellPosition = place =>
          act(async () => {
            resolve(place)
            await Promise.resolve()
          })
      }),
  )
  startTestStore({ reducers: feature.reducers })
})

const open = async () => {
  const moves = renderScreen(MoviesMallListScreen)
  await act(async () => Promise.resolve())
  return moves
}

test('cinemas stand by name until the position arrives, then the nearest first', async () => {
  const moves = await open()
  expect(shown()).toEqual(byName)
  await tellPosition({ lat: 22.3, long: 114.2 })
  expect(shown()).toEqual(byDistance)
  expect(screen.getByText('1.11 KM')).toBeOnTheScreen()
  choose('Sort By Alphabet')
  expect(shown()).toEqual(byName)
  choose('Sort By Distance')
  expect(shown()).toEqual(byDistance)

  fireEvent.press(screen.getByText('Nimbra'))
  // The Vesk mall's cinema has a site of its own.
  fireEvent.press(screen.getByText('Vesk'))
  expect(moves).toMatchObject([
    ['MoviesList', { mallData: { id: 29 } }],
    ['Browser', { title: 'Vesk Cinema, Vesk Mall', hideLeftButton: true }],
  ])
})

test('malls that could not be brought up to date stand there without a word about it', async () => {
  const alert = jest.spyOn(Alert, 'alert')
  startTestStore({ reducers: feature.reducers }, { allMallList: { error: { status: 503 } } })
  await open()
  expect(shown()).toEqual(byName)
  await settle(600)
  expect(alert).not.toHaveBeenCalled()
})

test('a late position does not undo the choice of the order by name', async () => {
  await open()
  choose('Sort By Distance')
  expect(screen.queryByText('Vesk')).toBeNull()
  choose('Sort By Alphabet')
  await tellPosition({ lat: 22.3, long: 114.2 })
  expect(shown()).toEqual(byName)
})

test('without a position the order by distance goes back to the names', async () => {
  getPermission.mockResolvedValue('denied')
  await open()
  expect(shown()).toEqual(byName)
  choose('Sort By Distance')
  fireEvent.press(await screen.findByRole('button', { name: 'Cancel' }))
  expect(await screen.findByText('Vesk')).toBeOnTheScreen()
  expect(screen.getByRole('tab', { name: 'Sort By Alphabet', selected: true })).toBeOnTheScreen()
})

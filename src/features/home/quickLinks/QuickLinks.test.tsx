import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { startEmptyDatabase } from '@/core/database/localDatabase'
import type { Mall } from '@/core/database/records'
import { i18n } from '@/core/language/i18n'
import { AdobeService, FirebaseService } from '@/core/reports/analytics'
import { type Slices, startTestStore } from '@/core/testStore'
import { parkedCar } from '@/features/parking/testParkedCar'
import { links } from '@/platform/links'
import { renderScreen } from '@/ui/renderScreen'
import { QuickLinks } from './QuickLinks'

jest.mock('@/platform/webView/WebView', () => ({ WebView: () => null }))
jest.mock('@/platform/device', () => ({ device: { uniqueId: () => Promise.resolve('phone') } }))

const malls = [{ id: 1 }, { id: 5 }, { id: 8 }] as Mall[]
const bubble = (name: string, link: string) => ({ name, link, image: { uri: '' } })
const plates = [{ lpn: 'QE1068' }]

const logEvent = jest.spyOn(FirebaseService, 'logEvent').mockReturnValue()
const trackAction = jest.spyOn(AdobeService, 'trackAction').mockReturnValue()
const reported = (field: string) =>
  trackAction.mock.calls.map(
    ([, data]) => (data as Record<string, string>)[`qeloMall.theVantor.${field}`],
  )

function start(selectedMall: number, slices: Slices = {}) {
  const store = startTestStore(
    {},
    {
      details: {
        selectedMall,
        headerMenuItems: malls,
        menuIndex: malls.findIndex(({ id }) => id === selectedMall),
      },
      campaignBubble: { item: null },
      memberParking: { carPlateList: { lpnList: [], parkedCarList: [] } },
      memberProfile: { memberProfile: null },
      zarvoPointsConversion: {
        zarvoJson: { smart_toilet_available: [{ mall_id: 5, group_id: 3, status: 1 }] },
      },
      ...slices,
    },
  )
  return { store, moves: renderScreen(() => <QuickLinks useScrollView={false} />) }
}
const names = () =>
  screen.getAllByRole('button').map(button => button.props.accessibilityLabel as string)
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }))

beforeEach(() => {
  startEmptyDatabase()
  i18n.locale = 'en'
  jest.clearAllMocks()
})

test('a mall leads to its services, and to its washrooms for as long as they report', async () => {
  const { store, moves } = start(5)
  const services = ['Queue', 'Food Self Pick-Up', 'Booking', 'Shop Directory']
  expect(names()).toEqual([...services, 'Washroom/ Baby Care', 'Customer Care Centre'])
  press('Customer Care Centre')
  expect(moves).toEqual([['EasyQueue', { mall: malls[1], tabIndex: 2, gId: 3 }]])
  expect(reported('content.bubbleOrder')).toEqual(['5'])
  await waitFor(() => expect(logEvent).toHaveBeenCalled())
  const value = 'undefined_phone_5_Customer Care\nCentre_6'
  expect(logEvent).toHaveBeenCalledWith('HOME_bubble_click', value)

  act(() => store.have({ details: { selectedMall: 8, menuIndex: 2 } }))
  expect(names()).toEqual(services)
})

test('all malls lead to the campaigns, each by its own way', () => {
  const open = jest.spyOn(links, 'open').mockResolvedValue()
  const page = bubble('Art Weekend', 'https://art.example/')
  const { moves } = start(1, {
    campaignBubble: { item: [page, bubble('Kids Club', 'DizeveredId://offers')] },
  })
  expect(names()).toEqual(['Queue', 'Parking', 'Art Weekend', 'Kids Club'])
  press('Kids Club')
  expect(open).toHaveBeenCalledWith('DizeveredId://offers')
  expect(trackAction).not.toHaveBeenCalled()
  press('Art Weekend')
  const params = { title: page.name, webUrl: page.link, headerMethod: 'POST' }
  expect(moves).toEqual([['Browser', params]])
  expect(reported('content.bubbleOrder')).toEqual(['2'])
})

test.each([
  { lpnList: plates, parkedCarList: [], tabIndex: 0 },
  { lpnList: plates, parkedCarList: [parkedCar], tabIndex: 1 },
  { lpnList: [], parkedCarList: [], tabIndex: 1 },
])(
  'parking opens tab $tabIndex for $lpnList and $parkedCarList',
  ({ tabIndex, ...carPlateList }) => {
    const { moves } = start(1, { memberParking: { carPlateList } })
    press('Parking')
    expect(moves).toEqual([['Parking', { tabIndex }]])
  },
)

import { i18n } from '@/core/language/i18n'
import { setMaintenanceRecord } from '@/core/maintenance'
import { links } from '@/platform/links'
import { showSystemAlert, type SystemAlert } from '@/platform/systemAlert'
import {
  checkAndShowNetworkAlert,
  forceUpdateDialog,
  networkDialog,
  showPermissionError,
} from './networkAlerts'
import { urls } from './urls'

jest.mock('@/platform/systemAlert', () => ({ showSystemAlert: jest.fn() }))
jest.mock('./urls', () => {
  const { urls: all } = jest.requireActual<{ urls: object }>('./urls')
  return { urls: { ...all, autopayParkingURL: '' } }
})

const failure = 'Connection to server failed.\nPlease try again later.'

function shownAlerts(): SystemAlert[] {
  jest.advanceTimersByTime(500)
  return jest.mocked(showSystemAlert).mock.calls.map(([alert]) => alert)
}
const close = (alert?: SystemAlert) => alert?.buttons[0]?.onPress?.()

beforeEach(() => jest.useFakeTimers())
afterEach(() => {
  shownAlerts().forEach(close)
  jest.clearAllMocks()
  jest.useRealTimers()
})

test.each([
  { url: urls.maintenanceUrl, line: 'U000\n' },
  { url: `${urls.membersBaseUrl}/eng/mall/list`, line: 'U001\n' },
  { url: `${urls.homeFreshUrl}/login`, line: 'U002\n' },
  { url: `${urls.pushBaseUrl}/eng/generalAPI`, line: 'U002\n' },
  { url: `${urls.apiGateway}x`, line: 'U004\n' },
  { url: 'https://example.org/restaurant-queue/1', line: 'U006\n' },
  { url: 'https://example.org/', line: '' },
  { url: undefined, line: '' },
])('a time-out of $url is told with the code "$line"', ({ url, line }) => {
  checkAndShowNetworkAlert({ code: 'ECONNABORTED', message: 'timeout' }, url)
  expect(shownAlerts()).toMatchObject([{ message: `${failure}\n${line}code: ECONNABORTED` }])
})

test('an alert has no code lines without a code, and a message takes the place of the usual text', () => {
  networkDialog()
  const [plain] = shownAlerts()
  expect(plain).toMatchObject({ message: failure, cancelable: true })
  close(plain)
  networkDialog('E1', undefined, { reason: 'full' })
  expect(shownAlerts()[1]).toMatchObject({ title: 'E1', message: '{"reason":"full"}' })
})

test('coming back from the store without the new version brings the question again', () => {
  const open = jest.spyOn(links, 'open').mockResolvedValue()
  forceUpdateDialog('https://store.example/')
  close(shownAlerts()[0])
  expect(open.mock.calls).toEqual([['https://store.example/']])
  expect(shownAlerts()).toHaveLength(2)
})

test.each(['its button', 'being dismissed'])(
  'the next alert waits until the first is closed by %s',
  way => {
    networkDialog('one')
    jest.advanceTimersByTime(100)
    networkDialog('two')
    const [first, ...others] = shownAlerts()
    expect(others).toEqual([])
    if (way === 'its button') close(first)
    else first?.onDismiss?.()
    networkDialog('three')
    expect(shownAlerts()).toHaveLength(2)
  },
)

test('an open maintenance window keeps network alerts away', () => {
  const [start, end] = ['2020-01-01 00:00:00', '2999-01-01 00:00:00']
  setMaintenanceRecord({ maintenance: true, start, end, image: '', check_endpoint: '' })
  networkDialog()
  setMaintenanceRecord(null)
  expect(shownAlerts()).toEqual([])
})

test.each([
  { locale: 'en', sentence: 'Please enable Camera access in Settings before proceed.' },
  { locale: 'tc', sentence: '請先在「設定」中開啟相機權限，然後繼續。' },
] as const)('a missing permission is named in $locale', ({ locale, sentence }) => {
  i18n.locale = locale
  showPermissionError('Camera')
  i18n.locale = 'en'
  expect(shownAlerts()).toMatchObject([{ message: sentence }])
})

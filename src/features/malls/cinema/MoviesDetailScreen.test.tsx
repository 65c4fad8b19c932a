import { fireEvent, screen } from '@testing-library/react-native'
import { Alert } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { startTestStore } from '@/core/testStore'
import { links } from '@/platform/links'
import { renderScreen } from '@/ui/renderScreen'
import { getFreeSeats } from './filmDisplay'
import type { Film } from './films'
import { MoviesDetailScreen } from './MoviesDetailScreen'

const open = jest.spyOn(links, 'open').mockResolvedValue()
jest.spyOn(links, 'canOpen').mockResolvedValue(true)

const session = {
  showTime: '2026-01-05T19:15:00',
  screenName: '3號院',
  screenNameAlt: 'House 3',
  ticketUrlEn: 'https://tickets.example/eng',
  ticketUrlTc: 'https://tickets.example/chi',
  cinemaId: 'nimbra',
  sessionId: 'ferry-1',
}
const place = {
  mallName: { en: 'Nimbra', tc: '凝雲', sc: '凝云' },
  shortAddress: { en: 'Tseung Kwan O', tc: '將軍澳', sc: '将军澳' },
}
const film: Film = {
  title: '夜渡',
  titleAlt: 'The Night Ferry',
  runTime: 117,
  language: '粵語',
  languageAlt: 'Cantonese',
  sessionsGroupedInDate: {
    '20260106': [{ sessionList: [{ ...session, ticketUrlEn: '', showTime: '2026-01-06T21:30' }] }],
    '20260105': [{ sessionList: [session] }],
  },
}

test.each([
  {
    locale: 'en' as const,
    texts: ['The Night Ferry', '@ Nimbra, Tseung Kwan O', '117 mins/Cantonese', 'Mon', '05/01'],
    house: 'House 3',
    pages: [
      'https://tickets.example/eng',
      expect.stringMatching(/\/eng\/ticketing\/overview\?cid=nimbra&sid=ferry-1$/) as string,
    ],
  },
  {
    locale: 'sc' as const,
    texts: ['夜渡', '@ 凝云, 将军澳', '117分钟/粵語', '周一', '05/01'],
    house: '3號院',
    pages: ['https://tickets.example/chi', 'https://tickets.example/chi'],
  },
])('a film in $locale, whose showings lead to their ticket pages', async expected => {
  i18n.locale = expected.locale
  const alert = jest.spyOn(Alert, 'alert').mockReset()
  startTestStore({})
  renderScreen(MoviesDetailScreen, { movieInfo: film, ...place })
  for (const text of expected.texts) expect(screen.getByText(text)).toBeOnTheScreen()

  open.mockClear()
  for (const house of screen.getAllByText(expected.house)) {
    fireEvent.press(house)
    const [cancel, leave] = alert.mock.lastCall![2]!
    cancel!.onPress?.()
    leave!.onPress?.()
    await Promise.resolve()
  }
  await Promise.resolve()
  expect(open.mock.calls.flat()).toEqual(expected.pages)
})

test('a film that has no showings yet says so', () => {
  i18n.locale = 'en'
  startTestStore({})
  renderScreen(MoviesDetailScreen, { movieInfo: { titleAlt: 'Heron Hill' }, ...place })
  expect(screen.getByText('No record found')).toBeOnTheScreen()
})

test.each([
  [0.2, 20],
  [0.21, 21],
  [0.5, 50],
  [undefined, 0],
])('of a hundred seats, %p are %d', (seatsAvailable, count) => {
  expect(getFreeSeats({ ...session, seatsAvailable })).toBe(count)
})

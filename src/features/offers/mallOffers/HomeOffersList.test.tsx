import { fireEvent, screen } from '@testing-library/react-native'
import { startEmptyDatabase } from '@/core/database/localDatabase'
import { createOffer } from '@/core/database/offers'
import type { Records } from '@/core/database/records'
import { FirebaseService } from '@/core/reports/analytics'
import { startTestStore } from '@/core/testStore'
import { offers } from '@/features/offers/feature'
import { push } from '@/platform/push'
import { renderScreen } from '@/ui/renderScreen'
import { HomeOffersList } from './HomeOffersList'

const text = (en: string) => ({ en, tc: '', sc: '' })
const makeOffer = (id: number, title: string, rest: object = {}) =>
  createOffer({ id, mall_id: 5, offer_title: text(title), ...rest } as Records['Offer'])!
const specialOffer = { specialOfferWebview: text('https://offers.example/fireworks') }

test.each([
  {
    title: 'Iced tea',
    place: 0,
    events: ['7_5_11'],
    move: ['OfferDetail'],
    requests: [{ offerId: 11, mallId: 5, offer: null }],
  },
  {
    title: 'Fireworks',
    place: 1,
    // One report with the offer's mall, and one with the mall of the list.
    events: ['7_5_12', '7_0_12'],
    move: [
      'Browser',
      { title: 'OFFERS', webUrl: 'https://offers.example/fireworks?lang=EN&platform=iOS' },
    ],
    requests: [],
  },
])('$title opens $move.0 from the home page, and is reported', async expected => {
  startEmptyDatabase()
  jest.spyOn(push, 'getToken').mockResolvedValue(null)
  const logEvent = jest.spyOn(FirebaseService, 'logEvent').mockReset()
  const logAdobeTrack = jest.fn()
  const { dispatched } = startTestStore(
    { reducers: offers.reducers },
    {
      details: { selectedMall: 1 },
      memberProfile: { memberProfile: { content: { memberId: 7 } } },
    },
  )
  const list = [
    makeOffer(11, 'Iced tea'),
    makeOffer(12, 'Fireworks', { offerType: 1, specialOffer }),
  ]
  const moves = renderScreen(() => <HomeOffersList offers={list} logAdobeTrack={logAdobeTrack} />)

  fireEvent.press(screen.getByRole('button', { name: new RegExp(expected.title) }))
  await screen.findByText(expected.title)
  expect(moves).toEqual([expected.move])
  expect(logEvent.mock.calls).toEqual(expected.events.map(details => ['HOME_offers', details]))
  expect(logAdobeTrack.mock.calls).toEqual([[list[expected.place], expected.place]])
  const requests = dispatched.filter(({ type }) => type === 'OFFER_DETAIL_REQUEST')
  expect(requests).toMatchObject(expected.requests.map(payload => ({ payload })))
})

import { CommonActions } from '@react-navigation/native'
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { localDatabase, startEmptyDatabase } from '@/core/database/localDatabase'
import { NavigationService } from '@/core/navigation'
import { AdobeService } from '@/core/reports/analytics'
import { startTestStore } from '@/core/testStore'
import { events } from '@/features/events/feature'
import { renderScreen, settle } from '@/ui/renderScreen'
import { MallEventDetailScreen } from './MallEventDetailScreen'

jest.mock('@/ui/browser/HtmlContentView', () => ({ HtmlContentView: () => null }))

beforeEach(() => {
  startEmptyDatabase()
  startTestStore(events, {
    details: { selectedMall: 1 },
    memberProfile: { memberProfile: null },
  })
})

function createEvent(id: number) {
  const texts = {
    event_details: '',
    external_url: '',
    check_in_event: '',
    additionalInformation: '',
  }
  const values = { id, mall_id: 5, phase_id: 1, event_type: 1, share_url: '', ...texts }
  const database = localDatabase.current()
  return database.write(() => database.create('Event', values))
}
const setBookmark = (id: number) => {
  const database = localDatabase.current()
  database.write(() => database.update('Event', id, { isbookmark: true }))
}
const findButton = () => screen.getByRole('button', { name: /^Bookmark/ })

test('shows the bookmark as it is stored, not as it was when the event was listed', async () => {
  const event = createEvent(7)
  setBookmark(7)
  renderScreen(MallEventDetailScreen, { event })
  const button = findButton()
  expect(button).toBeSelected()
  fireEvent.press(button)
  await waitFor(() => expect(button).not.toBeSelected())
  const database = localDatabase.current()
  expect(database.objectForPrimaryKey('Event', 7)?.isbookmark).toBe(false)

  // The event was removed when its list was loaded again.
  database.write(() => database.delete('Event', 7))
  fireEvent.press(button)
  await waitFor(() => expect(button).not.toBeSelected())
})

test('a link to another event leaves nothing of the first one', async () => {
  const trackPage = jest.spyOn(AdobeService, 'trackPage').mockReturnValue()
  const [first, second] = [createEvent(7), createEvent(8)]
  setBookmark(7)
  renderScreen(events.routes.MallEventDetail.screen, { event: first })
  await settle()
  expect(findButton()).toBeSelected()
  const link = CommonActions.setParams({ event: second })
  act(() => NavigationService.getNavigator()?.dispatch(link))
  await settle()
  expect(findButton()).not.toBeSelected()
  expect(trackPage.mock.calls).toMatchObject([
    ['mall_event_details', { 'qeloMall.theVantor.content.eventID': '7' }],
    ['mall_event_details', { 'qeloMall.theVantor.content.eventID': '8' }],
  ])
})

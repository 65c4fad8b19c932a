import { act, screen } from '@testing-library/react-native'
import { localDatabase, startEmptyDatabase } from '@/core/database/localDatabase'
import { startTestStore } from '@/core/testStore'
import { events } from '@/features/events/feature'
import { eventService } from '@/features/events/records/eventService'
import { renderScreen, settle } from '@/ui/renderScreen'
import { toggleEventBookmark } from './eventBookmark'
import { EventBookmarksTab } from './EventBookmarksTab'

test('bookmarked events that are stored in another language come in that of the moment', async () => {
  startEmptyDatabase()
  startTestStore(events)
  const texts = { description: '', tnc: '', image: '', status: 'A' }
  const database = localDatabase.current()
  database.write(() => {
    const stored = { ...texts, eventId: 1, mallId: 5, name: '茶', eventSessionList: '' }
    database.create('PremiumEvent', { ...stored, isbookmark: true, isMallEvent: true })
  })
  const fetchPremiumEvents = jest.spyOn(eventService, 'fetchPremiumEvents')
  const eventList = [{ ...texts, eventId: 1, mallId: 5, name: 'Tea' }]
  fetchPremiumEvents.mockResolvedValue({ status: 'S000', message: '', content: { eventList } })

  renderScreen(() => <EventBookmarksTab onExplore={() => {}} />)
  expect(await screen.findByText('Tea')).toBeOnTheScreen()
  expect(fetchPremiumEvents.mock.calls).toEqual([[5, 'eng', { isSilent: true }]])
})

test('an event that loses its bookmark on its own page, and gets it back, is in the list again', async () => {
  startEmptyDatabase()
  startTestStore(events)
  const database = localDatabase.current()
  const texts = { description: '', tnc: '', image: '', status: 'A', eventSessionList: '' }
  const event = database.write(() =>
    database.create('PremiumEvent', {
      ...texts,
      eventId: 1,
      mallId: 5,
      name: 'Tea',
      isbookmark: true,
    }),
  )
  jest.spyOn(eventService, 'fetchPremiumEvents').mockRejectedValue('offline')
  renderScreen(() => <EventBookmarksTab onExplore={() => {}} />)
  await screen.findByText('Tea')
  act(() => void toggleEventBookmark(event))
  await settle()
  expect(screen.queryByText('Tea')).toBeNull()
  act(() => void toggleEventBookmark(event))
  await settle()
  expect(screen.getByText('Tea')).toBeOnTheScreen()
})

import { fireEvent, screen, waitFor } from '@testing-library/react-native'
import { localDatabase, startEmptyDatabase } from '@/core/database/localDatabase'
import { startTestStore } from '@/core/testStore'
import { events } from '@/features/events/feature'
import { renderScreen } from '@/ui/renderScreen'
import { MallEventDetailScreen } from './MallEventDetailScreen'

jest.mock('@/ui/browser/HtmlContentView', () => ({ HtmlContentView: () => null }))

test('shows the bookmark as it is stored, not as it was when the event was listed', async () => {
  startEmptyDatabase()
  startTestStore(events, { details: { selectedMall: 1 } })
  const database = localDatabase.current()
  const texts = {
    event_details: '',
    external_url: '',
    check_in_event: '',
    additionalInformation: '',
  }
  const values = { id: 7, mall_id: 5, phase_id: 1, event_type: 1, share_url: '', ...texts }
  const event = database.write(() => database.create('Event', values))
  database.write(() => database.update('Event', 7, { isbookmark: true }))

  renderScreen(MallEventDetailScreen, { event })
  const button = screen.getByRole('button', { name: 'Bookmark' })
  expect(button).toBeSelected()
  fireEvent.press(button)
  await waitFor(() => expect(button).not.toBeSelected())
  expect(database.objectForPrimaryKey('Event', 7)?.isbookmark).toBe(false)

  // The list that held it has been loaded anew meanwhile.
  database.write(() => database.delete('Event', 7))
  fireEvent.press(button)
  await waitFor(() => expect(button).not.toBeSelected())
})

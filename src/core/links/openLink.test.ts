import { alertDialog } from '@/core/alertDialog'
import { links } from '@/platform/links'
import { openLink } from './openLink'

jest.mock('@/core/alertDialog', () => ({ alertDialog: jest.fn() }))
jest.mock('@/platform/links', () => ({
  links: { canOpen: () => Promise.resolve(false), open: jest.fn() },
}))

beforeEach(() => jest.clearAllMocks())

test.each([
  { url: 'dizeVEREdid://feedbackmallr/0', opened: ['dizeVEREdid://feedbackmallr/0'], alerts: 0 },
  { url: 'maps://?q=1', opened: [], alerts: 1 },
])('$url on a phone that knows no app for it', async ({ url, opened, alerts }) => {
  await openLink(url)
  expect(jest.mocked(links.open).mock.calls.flat()).toEqual(opened)
  expect(alertDialog).toHaveBeenCalledTimes(alerts)
})

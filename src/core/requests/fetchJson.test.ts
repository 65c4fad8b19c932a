import { fetchJson } from './fetchJson'
import { fetchText } from './fetchText'
import { checkAndShowNetworkAlert } from './networkAlerts'
import { anything, list, number } from './readers'

jest.mock('./networkAlerts', () => ({ checkAndShowNetworkAlert: jest.fn() }))

const send = jest.spyOn(globalThis, 'fetch')
const answerWith = (body: string, status = 200) =>
  send.mockResolvedValueOnce(new Response(body, { status }))

beforeEach(() => jest.clearAllMocks())

test('a body is read whatever the HTTP status', async () => {
  answerWith('{"status":"F000"}', 500)
  expect(await fetchJson('https://example.org', anything)).toEqual({ status: 'F000' })
  answerWith('[1,null]', 500)
  expect(await fetchText('https://example.org', list(number))).toEqual([1])
  expect(checkAndShowNetworkAlert).not.toHaveBeenCalled()
})

test.each([
  { fetchBody: fetchJson, body: '<html>', failure: 'JSON' },
  { fetchBody: fetchText, body: '<html>', failure: 'JSON' },
  { fetchBody: fetchJson, body: '{"error":"busy"}', failure: 'makes no sense' },
  { fetchBody: fetchText, body: '{"error":"busy"}', failure: 'makes no sense' },
])('$body shows an alert and fails with a text', async ({ fetchBody, body, failure }) => {
  answerWith(body)
  await expect(fetchBody('https://example.org', list(number))).rejects.toMatch(failure)
  expect(checkAndShowNetworkAlert).toHaveBeenCalledTimes(1)
})

test('a call is cancelled at its time-out', async () => {
  send.mockImplementationOnce(
    (_url, options) =>
      new Promise((_resolve, reject) => {
        options?.signal?.addEventListener('abort', () => reject(new Error('Aborted')))
      }),
  )
  await expect(fetchJson('https://example.org', anything, {}, 10)).rejects.toBe(
    'Connection timed out',
  )
  const stoppedHalfway = new Response(new ReadableStream())
  send.mockResolvedValueOnce(stoppedHalfway)
  await expect(fetchJson('https://example.org', anything, {}, 10)).rejects.toBe(
    'Connection timed out',
  )
  const error = expect.objectContaining({ code: 'ECONNABORTED' }) as unknown
  expect(checkAndShowNetworkAlert).toHaveBeenLastCalledWith(error)
})

import { fetchJson } from './fetchJson'
import { fetchText } from './fetchText'
import { checkAndShowNetworkAlert } from './networkAlerts'

jest.mock('./networkAlerts', () => ({ checkAndShowNetworkAlert: jest.fn() }))

const send = jest.spyOn(globalThis, 'fetch')
const answerWith = (body: string, status = 200) =>
  send.mockResolvedValueOnce(new Response(body, { status }))

beforeEach(() => jest.clearAllMocks())

test('a body is read whatever the HTTP status, with or without a byte-order mark', async () => {
  answerWith('{"status":"F000"}', 500)
  expect(await fetchJson('https://example.org')).toEqual({ status: 'F000' })
  answerWith('\uFEFF[1]')
  expect(await fetchText('https://example.org')).toEqual([1])
  expect(checkAndShowNetworkAlert).not.toHaveBeenCalled()
})

test.each([fetchJson, fetchText])(
  'a body that is no JSON shows an alert and fails with a text',
  async read => {
    answerWith('<html>')
    await expect(read('https://example.org')).rejects.toEqual(expect.stringContaining('JSON'))
    expect(checkAndShowNetworkAlert).toHaveBeenCalledTimes(1)
  },
)

test('a call is cancelled at its time-out', async () => {
  send.mockImplementationOnce(
    (_url, options) =>
      new Promise((_resolve, reject) => {
        options?.signal?.addEventListener('abort', () => reject(new Error('Aborted')))
      }),
  )
  await expect(fetchJson('https://example.org', {}, 10)).rejects.toBe('Connection timed out')
  const stoppedHalfway = new Response(new ReadableStream())
  send.mockResolvedValueOnce(stoppedHalfway)
  await expect(fetchJson('https://example.org', {}, 10)).rejects.toBe('Connection timed out')
  const error = expect.objectContaining({ code: 'ECONNABORTED' }) as unknown
  expect(checkAndShowNetworkAlert).toHaveBeenLastCalledWith(error)
})

import type * as standIn from './standIn'

const send = jest.fn(() => Promise.resolve())

function load(settings: object) {
  jest.resetModules()
  jest.doMock('expo-constants', () => ({
    expoConfig: { extra: { settings, backendPort: '8090' } },
  }))
  return jest.requireActual<typeof standIn>('./standIn')
}

test.each([
  { settings: { MEMBER_API_BASE_URL: '{backend}/member-api' }, address: 'http://localhost:8090' },
  {
    settings: { MEMBER_API_BASE_URL: '{backend}/member-api', BACKEND_URL: 'https://stand.in' },
    address: 'https://stand.in',
  },
  { settings: { MEMBER_API_BASE_URL: 'https://real.example', BACKEND_URL: 'https://stand.in' } },
])('reports to $address with $settings', async ({ settings, address = null }) => {
  globalThis.fetch = send as never
  send.mockClear()
  const { reportToStandIn, standInAddress } = load(settings)
  expect(standInAddress).toBe(address)
  reportToStandIn('crash', { id: 1 })
  await new Promise(resolve => setTimeout(resolve))
  expect(send).toHaveBeenCalledTimes(address ? 1 : 0)
})

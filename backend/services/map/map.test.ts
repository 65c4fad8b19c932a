/*
 * Checks the projection by itself and then the tile route through a running test backend, which
 * the tests share because they only read from it.
 */
import { startTestBackend, type TestBackend } from '../../testClient'
import { project, unproject } from './projection'

let backend: TestBackend
beforeAll(async () => {
  backend = await startTestBackend()
})
afterAll(() => backend.close())

test('a place is in the tile that other makers of maps have it in', () => {
  const tile = { zoom: 15, column: 26777, row: 14302 }
  const [x, y] = project(tile, [22.2802, 114.1849])
  expect([Math.floor(x), Math.floor(y)]).toEqual([93, 224])
  const [latitude, longitude] = unproject(tile, [x, y])
  expect([latitude, longitude]).toEqual([expect.closeTo(22.2802), expect.closeTo(114.1849)])
})

test.each([
  { tile: '15/26777/14302', shows: 'Solane Street' },
  { tile: '13/6694/3575', shows: 'Causeway Bay 銅鑼灣' },
  { tile: '0/0/0', shows: 'Kowloon 九龍' },
])('the map $tile names $shows', async ({ tile, shows }) => {
  const reply = await backend.call(`/map-tiles/${tile}.svg`)
  expect(reply.headers.get('content-type')).toContain('image/svg+xml')
  expect((await reply.text()).includes(shows)).toBe(true)
})

// Zoom 20 is above the limit, and column 8 is one too many at zoom 3, where 2 ** 3 columns count
// from 0 to 7. The others are not whole numbers.
test.each(['20/0/0', '3/8/0', '3/-1/0', '3/1.5/0', 'x/0/0'])('there is no tile %s', async tile => {
  expect((await backend.call(`/map-tiles/${tile}.svg`)).status).toBe(404)
})

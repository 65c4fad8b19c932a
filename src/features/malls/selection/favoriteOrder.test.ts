import type { Mall } from '@/core/database/records'
import { moveFavorite, toggleFavorite } from './favoriteOrder'

const mall = (id: string, isParticipatingMall = true) =>
  ({ id, isParticipatingMall }) as unknown as Mall
const [a, b, c, d] = [mall('A', false), mall('B'), mall('C'), mall('D', false)]
const names = (malls: readonly Mall[]) => malls.map(({ id }) => id).join('')

test('malls of the programme go before the others, each group in the order of the stars', () => {
  const starred = [a, b, c, d].reduce<Mall[]>(toggleFavorite, [])
  expect(names(starred)).toBe('BCAD')
  expect(names(toggleFavorite(starred, b))).toBe('CAD')
})

test.each([
  { from: 0, to: 2, order: 'BCA' },
  { from: 2, to: 0, order: 'CAB' },
  { from: 0, to: -1, order: 'ABC' },
  { from: 2, to: 3, order: 'ABC' },
])('moving place $from to $to gives $order', ({ from, to, order }) => {
  expect(names(moveFavorite([a, b, c], from, to))).toBe(order)
})

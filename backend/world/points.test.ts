/*
 * Checks that histories match balances, and that spending and earning change the right points of
 * the right member.
 */
import { createMembers } from './members'
import { balanceOf, createMovements, earnPoints, takePoints } from './points'
import { createWorld } from './world'

test('the movements of every member add up to the balance, and Julian has one of each kind', () => {
  const members = createMembers()
  const movements = createMovements(members)
  const sums = members.map(({ memberId }) =>
    movements
      .filter(movement => movement.memberId === memberId)
      .reduce((sum, { points }) => sum + points, 0),
  )
  expect(sums).toEqual(members.map(balanceOf))
  expect(new Set(movements.map(({ action }) => action)).size).toBe(10)
})

test('points that expire first go first', () => {
  const [julian] = createMembers()
  // Read before the call, which replaces the array.
  const dates = julian!.bonusPointsBalance.map(({ expiryDate }) => expiryDate)
  // The first two balances are 1680 together: 1000 uses up the first, which is dropped, and leaves
  // 680 of the second.
  takePoints(julian!, 1000)
  expect(julian!.bonusPointsBalance.slice(0, 2)).toEqual([
    { balance: 680, expiryDate: dates[1] },
    { balance: 2000, expiryDate: dates[2] },
  ])
})

test('the first points that a member earns go to nobody else', () => {
  const world = createWorld()
  const [first, second] = world.members.filter(member => balanceOf(member) === 0)
  // Adding to a shared empty array would give the second member 286 points too.
  earnPoints(first!, 286, 5, world)
  expect([first!, second!].map(balanceOf)).toEqual([286, 0])
})

import { askForAccess } from './permission'

test.each([
  { now: { granted: true, canAskAgain: true }, says: false, access: 'granted', asked: 0 },
  { now: { granted: false, canAskAgain: true }, says: true, access: 'granted', asked: 1 },
  { now: { granted: false, canAskAgain: true }, says: false, access: 'refused', asked: 1 },
  { now: { granted: false, canAskAgain: false }, says: false, access: 'blocked', asked: 1 },
  { now: { granted: false, canAskAgain: false }, says: true, access: 'granted', asked: 1 },
])('$now, asked and told $says, is $access', async ({ now, says, access, asked }) => {
  const request = jest.fn(() => Promise.resolve({ granted: says, canAskAgain: true }))
  expect(await askForAccess(() => Promise.resolve(now), request)).toBe(access)
  expect(request).toHaveBeenCalledTimes(asked)
})

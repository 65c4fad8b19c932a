import { sqliteStorage } from './sqliteStorage'

test.each([
  { trouble: 'Error code 11: database disk image is malformed', isDamage: true },
  { trouble: 'Error code 11: malformed database schema (journal)', isDamage: true },
  { trouble: 'Error code 26: file is not a database', isDamage: true },
  { trouble: 'Error code 5: database is locked', isDamage: false },
  { trouble: 'Error code 13: database or disk is full', isDamage: false },
  { trouble: 'Error code 14: unable to open database file', isDamage: false },
])('"$trouble" means a damaged file: $isDamage', async ({ trouble, isDamage }) => {
  const storage = sqliteStorage({
    open() {
      throw new Error(`Call to function 'NativeDatabase.initSync' has been rejected. ${trouble}`)
    },
    setAside() {},
  })
  const error: unknown = await storage.read().catch((reason: unknown) => reason)
  expect(storage.isDamage(error)).toBe(isDamage)
})

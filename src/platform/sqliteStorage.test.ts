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

test('a full phone stores its changes as soon as there is room, and in their order', async () => {
  let isFull = true
  const journal: unknown[] = []
  const storage = sqliteStorage({
    open: () => ({
      execSync() {},
      getAllAsync: () => Promise.resolve([]),
      runSync: (sql, values) => journal.push(sql.startsWith('INSERT') ? values[0] : 'removal'),
      withTransactionSync(task) {
        const { length } = journal
        task()
        if (!isFull) return
        journal.length = length
        throw new Error('Error code 13: database or disk is full')
      },
    }),
    setAside() {},
  })
  await expect(storage.add(['1', '2'])).rejects.toThrow('full')
  await expect(storage.remove('1')).rejects.toThrow('full')
  expect(journal).toEqual([])

  isFull = false
  void storage.add(['3'])
  void storage.add(['4'])
  expect(journal).toEqual(['1', '2', 'removal', '3', '4'])
})

import { orInMemory } from './orInMemory'
import { unkeptData } from './unkeptData'

test('what the storage refuses lives in memory, until the storage takes it again', async () => {
  const stored = new Map([['kept', 'old']])
  let isFull = true
  const write = (change: () => void) => {
    if (isFull) throw new Error('full')
    change()
  }
  const storage = orInMemory({
    getItem: key => stored.get(key) ?? null,
    setItem: (key, value) => write(() => stored.set(key, value)),
    removeItem: key => write(() => stored.delete(key)),
  })
  const refusals: unknown[] = []
  unkeptData.subscribe(error => refusals.push(error))

  await storage.setItem('new', '1')
  await storage.removeItem('kept')
  expect([await storage.getItem('new'), await storage.getItem('kept')]).toEqual(['1', null])
  expect([...stored]).toEqual([['kept', 'old']])
  expect(refusals).toHaveLength(2)

  isFull = false
  await storage.setItem('new', '2')
  expect(stored.get('new')).toBe('2')
  expect(await storage.getItem('new')).toBe('2')
})

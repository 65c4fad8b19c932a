import { type Browser, chromium } from '@playwright/test'
import { Database } from '@/core/database/engine/database'
import { toTexts } from '@/core/database/engine/journal'
import { schemaVersions } from '@/core/database/schema/schemaVersions'
import { createBackend } from '../backend/server'
import { median, report } from './results'
import { sampleShop } from './sampleShops'
import { leaveVideosOut, pressUntilTicked } from './start'

const RECORDS = 10_000
const ROUNDS = 15
const LIMIT = 2

/** The texts that the app has stored after loading this number of shops. */
function storedShops(): string[] {
  const { schemaVersion, types } = schemaVersions.current()
  const texts: string[] = []
  const db = new Database(types, new Map(), changes => {
    texts.push(...toTexts(schemaVersion, changes))
  })
  db.write(() => {
    for (let id = 1; id <= RECORDS; id++) db.create('Shop', sampleShop(id, id % 32))
  })
  return texts
}

/** Adds texts to the journal of the app, and returns how long it takes to read it. Runs in the page. */
async function addAndRead(texts: string[]) {
  const start = performance.now()
  const names = (await indexedDB.databases()).map(({ name }) => name!)
  const request = indexedDB.open(names.find(name => name.startsWith('local-database'))!)
  await new Promise(resolve => (request.onsuccess = resolve))
  const [name] = request.result.objectStoreNames
  const transaction = request.result.transaction(name!, 'readwrite')
  const journal = transaction.objectStore(name!)
  for (const text of texts) journal.add(text)
  const stored = journal.getAll() as IDBRequest<string[]>
  await new Promise(resolve => (transaction.oncomplete = resolve))
  for (const text of stored.result) JSON.parse(text)
  request.result.close()
  return performance.now() - start
}

/** Opens an app with these texts in its database. */
async function openApp(browser: Browser, url: string, texts: string[]) {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } })
  const page = await context.newPage()
  await page.addInitScript(leaveVideosOut)
  const start = async () => {
    await page.goto(url, { waitUntil: 'commit' })
    return page.evaluate<number>(pressUntilTicked)
  }
  await start()
  await page.evaluate(addAndRead, texts)
  const read = async () => {
    await page.goto(`${url}/metadata.json`)
    return page.evaluate(addAndRead, [])
  }
  return { start, read }
}

/**
 * Measures how much longer the app takes to start in the browser if its database is full, compared with a
 * page that only reads the same.
 */
export async function benchDatabaseStart(webFolder: string): Promise<void> {
  const server = await createBackend({ webFolder })
  const url = await server.listen({ port: 0 })
  const environment: Record<string, string | undefined> = process.env
  const browser = await chromium.launch({ executablePath: environment.CHROME_PATH })
  const empty = await openApp(browser, url, [])
  const full = await openApp(browser, url, storedShops())
  const times = { empty: [] as number[], full: [] as number[], read: [] as number[] }
  for (let round = 0; round < ROUNDS; round++) {
    times.empty.push(await empty.start())
    times.full.push(await full.start())
    times.read.push(await full.read())
  }
  await browser.close()
  await server.close()

  const added = median(times.full) - median(times.empty)
  const read = median(times.read)
  const ratio = (added / read).toFixed(1)
  report(
    `database: ${RECORDS} stored records lengthen a start in the browser by ${ratio} times what ` +
      `reading them takes (${Math.round(added)} ms to ${Math.round(read)} ms, at most ${LIMIT})`,
    Number(ratio) <= LIMIT,
  )
}

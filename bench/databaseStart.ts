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
const LIMIT = 300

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

/** Adds texts to the journal of the app. Runs in the page. */
async function store(texts: string[]) {
  const names = (await indexedDB.databases()).map(({ name }) => name!)
  const request = indexedDB.open(names.find(name => name.startsWith('local-database'))!)
  await new Promise(resolve => (request.onsuccess = resolve))
  const [journal] = request.result.objectStoreNames
  const transaction = request.result.transaction(journal!, 'readwrite')
  for (const text of texts) transaction.objectStore(journal!).add(text)
  await new Promise(resolve => (transaction.oncomplete = resolve))
  request.result.close()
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
  await page.evaluate(store, texts)
  return start
}

/** Measures how much longer the app takes to start in the browser if its database is full. */
export async function benchDatabaseStart(webFolder: string): Promise<void> {
  const server = await createBackend({ webFolder })
  const url = await server.listen({ port: 0 })
  const environment: Record<string, string | undefined> = process.env
  const browser = await chromium.launch({ executablePath: environment.CHROME_PATH })
  const startEmpty = await openApp(browser, url, [])
  const startFull = await openApp(browser, url, storedShops())
  const times = { empty: [] as number[], full: [] as number[] }
  for (let round = 0; round < ROUNDS; round++) {
    times.empty.push(await startEmpty())
    times.full.push(await startFull())
  }
  await browser.close()
  await server.close()

  const added = median(times.full) - median(times.empty)
  report(
    `database: ${RECORDS} stored records add ${Math.round(added)} ms to a start in the browser ` +
      `of ${Math.round(median(times.empty))} ms (less than ${LIMIT})`,
    added < LIMIT,
  )
}

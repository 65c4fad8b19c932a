import { mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { DatabaseSync } from 'node:sqlite'
import { setFlagsFromString } from 'node:v8'
import { runInNewContext } from 'node:vm'
import { Database } from '@/core/database/engine/database'
import { readJournal, toTexts } from '@/core/database/engine/journal'
import type { NewRecords } from '@/core/database/records'
import { schemaVersions } from '@/core/database/schema/schemaVersions'
import { sqliteStorage, type SqliteConnection } from '@/platform/sqliteStorage'
import { quartile, report } from './results'
import { sampleShop } from './sampleShops'
import { runTransaction, sqliteShops } from './sqliteShops'

const MALLS = 32
const SHOPS_OF_A_MALL = 300
const REFRESHED_MALL = 99
const REFRESHED_SHOPS = 2_000

/** A refreshed list: some of its shops have changed, are new or are missing. */
function refreshedShops(round: number, editionOf: (id: number) => number): NewRecords['Shop'][] {
  return Array.from({ length: REFRESHED_SHOPS }, (_, index) => {
    const id = 1_000_000 + round * 20 + index
    return sampleShop(id, REFRESHED_MALL, editionOf(id))
  })
}

function ownShops(db: Database) {
  return {
    find: (id: number) => db.objectForPrimaryKey('Shop', id),
    list: (mallId: number) =>
      db.objects('Shop').filter({ mall_id: mallId, isDeleted: false }).sorted('shop_name'),
    refresh(mallId: number, shops: readonly NewRecords['Shop'][]) {
      db.replace('Shop', { mall_id: mallId }, shops)
    },
  }
}

/** Runs the phone's storage on the SQLite of the reference. */
function connectionOf(db: DatabaseSync): SqliteConnection {
  return {
    execSync: sql => db.exec(sql),
    runSync: (sql, values) => db.prepare(sql).run(...values),
    getAllAsync: <Row>(sql: string) => Promise.resolve(db.prepare(sql).all() as Row[]),
    withTransactionSync: task => runTransaction(db, task),
  }
}

setFlagsFromString('--expose_gc')
const collectGarbage = runInNewContext('gc') as () => void

/**
 * Runs both alternately, so that a busy moment of the machine affects both, and returns how many times as
 * fast ours is. Each run has its own input, and starts without the other's garbage.
 */
async function compare<Input>(
  rounds: number,
  makeInput: (round: number) => Input,
  theirs: (input: Input) => unknown,
  ours: (input: Input) => unknown,
) {
  const times = [theirs, ours].map(work => ({ work, taken: [] as number[] }))
  for (let round = 0; round < rounds; round++) {
    for (const { work, taken } of times) {
      const input = makeInput(round)
      collectGarbage()
      const start = performance.now()
      await work(input)
      taken.push(performance.now() - start)
    }
  }
  const [theirTime, ownTime] = times.map(({ taken }) => quartile(taken.slice(rounds / 4)))
  return theirTime! / ownTime!
}

function print(measure: string, ratio: number, wanted: number) {
  const times = `${ratio.toFixed(1)} times as fast (at least ${wanted})`
  report(`database: ${measure}: ${times}`, ratio >= wanted)
}

export async function benchDatabase(): Promise<void> {
  const folder = mkdtempSync(join(tmpdir(), 'bench-database-'))
  const ownFile = new DatabaseSync(join(folder, 'own.db'))
  const sqliteFile = new DatabaseSync(join(folder, 'sqlite.db'))
  try {
    const storage = sqliteStorage({ open: () => connectionOf(ownFile), setAside() {} })
    const open = async () => {
      const { schemas, current } = schemaVersions
      const { schemaVersion, types } = current()
      const { tables, replacement } = readJournal(await storage.read(), schemas)
      if (replacement) void storage.replace(replacement)
      return new Database(types, tables, changes => {
        void storage.add(toTexts(schemaVersion, changes))
      })
    }
    const sqlite = sqliteShops(sqliteFile)
    const own = ownShops(await open())
    for (let mall = 1; mall <= MALLS; mall++) {
      const shops = Array.from({ length: SHOPS_OF_A_MALL }, (_, i) =>
        sampleShop(mall * 10_000 + i, mall),
      )
      sqlite.refresh(mall, shops)
      own.refresh(mall, shops)
    }

    const keys = Array.from(
      { length: 5_000 },
      (_, index) => ((index % MALLS) + 1) * 10_000 + (index % SHOPS_OF_A_MALL),
    )
    const findAll = (find: (id: number) => unknown) => () => keys.forEach(key => find(key))
    const byKey = await compare(20, () => undefined, findAll(sqlite.find), findAll(own.find))
    print('a record by its key', byKey, 5)

    const listAll = (list: (mall: number) => unknown) => () => {
      for (let mall = 1; mall <= MALLS; mall++) list(mall)
    }
    const ofMall = await compare(20, () => undefined, listAll(sqlite.list), listAll(own.list))
    print("one mall's 300 shops with a condition, sorted", ofMall, 1)

    const refresh = (editionOf: (id: number, round: number) => number) =>
      compare(
        40,
        round => refreshedShops(round, id => editionOf(id, round)),
        shops => sqlite.refresh(REFRESHED_MALL, shops),
        shops => own.refresh(REFRESHED_MALL, shops),
      )
    const few = await refresh((id, round) => Math.floor((id + round) / 20))
    print('a refresh of 2,000 records, one in twenty changed', few, 1)
    const all = await refresh((_id, round) => round + 0.5)
    print('a refresh of 2,000 records, all changed', all, 1)

    const opening = await compare(8, () => undefined, sqlite.readAll, open)
    const count = (await open()).objects('Shop').length
    if (count < 10_000) throw new Error(`Only ${count} records came back from storage.`)
    print(`opening ${count} records`, opening, 0.4)
  } finally {
    ownFile.close()
    sqliteFile.close()
    rmSync(folder, { recursive: true })
  }
}

import { execFileSync } from 'node:child_process'
import { existsSync, mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import { tmpdir } from 'node:os'
import { join, resolve } from 'node:path'
import { setFlagsFromString } from 'node:v8'
import { runInNewContext } from 'node:vm'
import { Database } from '@/core/database/database'
import { migrate } from '@/core/database/migrate'
import type { NewRecords, Shop } from '@/core/database/records'
import { schemaVersions } from '@/core/database/schema/schemaVersions'
import { sqliteStorage, type SqliteConnection } from '@/platform/sqliteStorage'

const MALLS = 32
const SHOPS_OF_A_MALL = 300
const REFRESHED_MALL = 99
const REFRESHED_SHOPS = 2_000
const CHANGED = 20

// The yardstick: the same work done in SQLite, as a careful developer would write it.
type Statement = {
  run(...values: unknown[]): unknown
  get(...values: unknown[]): unknown
  all(...values: unknown[]): unknown[]
}
type Sqlite = {
  exec(sql: string): void
  prepare(sql: string): Statement
  transaction(work: () => void): () => void
  close(): void
}

/** Compiles for a minute and a half, so it lives in a cache and not among the app's packages. */
function installSqlite(): new (file: string) => Sqlite {
  const folder = resolve('node_modules/.cache/bench-database')
  if (!existsSync(join(folder, 'node_modules/better-sqlite3/build'))) {
    console.log('Installing better-sqlite3 for the comparison. This takes a minute or two, once.')
    mkdirSync(folder, { recursive: true })
    writeFileSync(join(folder, 'package.json'), '{ "private": true }')
    const options = [
      'install',
      '--no-audit',
      '--no-fund',
      '--no-save',
      '--loglevel=error',
      'better-sqlite3@12',
    ]
    execFileSync('npm', options, { cwd: folder, stdio: ['ignore', 'ignore', 'inherit'] })
  }
  return createRequire(join(folder, 'package.json'))('better-sqlite3') as new (
    file: string,
  ) => Sqlite
}

/** Texts as they come out of a reply. Texts put together in JavaScript are slower to read once. */
function asReceived(values: NewRecords['Shop']): NewRecords['Shop'] {
  const { online_date, offline_date } = values
  return {
    ...(JSON.parse(JSON.stringify(values)) as NewRecords['Shop']),
    online_date,
    offline_date,
  }
}

/** A shop as the mall files describe them. `edition` makes a refresh bring something new. */
function shop(id: number, mallId: number, edition = 0): NewRecords['Shop'] {
  const name = `${['Lantern', 'Harbour', 'Cedar', 'Jade', 'Velvet'][id % 5]} Kitchen ${id}`
  const text = (en: string) =>
    JSON.stringify({ en, tc: '海港美食廣場分店', sc: '海港美食广场分店' })
  return asReceived({
    id,
    mall_id: mallId,
    cat_id: [id % 12, (id % 7) + 20],
    main_cat_id: [id % 12],
    display_main_cat: JSON.stringify(id % 12),
    shop_name: text(name),
    phase_id: '1',
    shop_floor: text('Level 3'),
    shop_no: JSON.stringify(`${300 + (id % 60)}`),
    shop_title: text(''),
    shop_description: text('Seasonal dishes, baked daily. Edition '.repeat(6) + edition),
    open_hour: text('Mon - Sun 11:00 - 22:00'),
    phone: '+852 2123 4567',
    shop_logo: `https://static.example/shops/${id}/logo.png`,
    shop_front: `https://static.example/shops/${id}/front.png`,
    url: `https://static.example/shops/${id}`,
    menu1: text(''),
    menu2: text(''),
    menu3: text(''),
    mall_coupon: '1',
    table_booking: '1',
    ticket: '1',
    remarks1: '',
    remarks2: '',
    new_shop_start_date: null,
    new_shop_end_date: null,
    online_date: new Date(2026, 0, 1 + (id % 300)),
    offline_date: new Date(2030, 0, 1),
    shopUnits: JSON.stringify([{ shop_unit: '312', floor_id: '3', floorName: {}, phaseName: {} }]),
    preOrder: text(''),
    status: '1',
    share_url: `https://static.example/shops/${id}/share`,
    shop_type: id % 3 === 0 ? '0' : '1',
    newShop: '0',
    hasOffer: '0',
    myFavouriteRestaurantImage: '',
    ticket_type: '',
    vittly: id,
    isDeleted: false,
  })
}

/** A list as it comes again every few minutes: one in twenty has changed, some are new, some gone. */
function refreshedShops(round: number): NewRecords['Shop'][] {
  return Array.from({ length: REFRESHED_SHOPS }, (_, index) => {
    const id = 1_000_000 + round * 20 + index
    return shop(id, REFRESHED_MALL, Math.floor((id + round) / CHANGED))
  })
}

const shopFields = Object.entries(schemaVersions.current().types.Shop.fields).map(
  ([name, field]) => ({
    name,
    kind: typeof field === 'object' ? field.kind : field,
  }),
)

function toColumn(value: unknown) {
  if (value instanceof Date) return value.getTime()
  if (typeof value === 'boolean') return Number(value)
  return Array.isArray(value) ? JSON.stringify(value) : (value ?? null)
}

function toShop(row: Record<string, unknown>): Shop {
  for (const { name, kind } of shopFields) {
    const value = row[name]
    if (value === null) continue
    if (kind.startsWith('date')) row[name] = new Date(value as number)
    else if (kind.startsWith('bool')) row[name] = value === 1
    else if (kind.endsWith('[]')) row[name] = JSON.parse(value as string)
  }
  return row as Shop
}

function sqliteShops(db: Sqlite) {
  const names = shopFields.map(({ name }) => name)
  db.exec(`
    PRAGMA page_size = 8192;
    PRAGMA journal_mode = WAL;
    PRAGMA synchronous = NORMAL;
    CREATE TABLE Shop (${names.map(name => (name === 'id' ? 'id INTEGER PRIMARY KEY' : name)).join(', ')});
    CREATE INDEX shopsOfMall ON Shop (mall_id);
  `)
  const given = names.filter(name => name !== 'isbookmark')
  const upsert = db.prepare(
    `INSERT INTO Shop (${given.join(', ')}) VALUES (${given.map(() => '?').join(', ')})
     ON CONFLICT (id) DO UPDATE SET ${given.map(name => `${name} = excluded.${name}`).join(', ')}`,
  )
  const byKey = db.prepare('SELECT * FROM Shop WHERE id = ?')
  const ofMall = db.prepare(
    'SELECT * FROM Shop WHERE mall_id = ? AND isDeleted = 0 ORDER BY shop_name COLLATE NOCASE',
  )
  const mark = db.prepare('UPDATE Shop SET isDeleted = 1 WHERE mall_id = ?')
  const sweep = db.prepare('DELETE FROM Shop WHERE mall_id = ? AND isDeleted = 1')
  return {
    find: (id: number) => toShop(byKey.get(id) as Record<string, unknown>),
    list: (mallId: number) => (ofMall.all(mallId) as Record<string, unknown>[]).map(toShop),
    refresh(mallId: number, shops: readonly NewRecords['Shop'][]) {
      db.transaction(() => {
        mark.run(mallId)
        for (const values of shops)
          upsert.run(given.map(name => toColumn(values[name as keyof Shop])))
        sweep.run(mallId)
      })()
    },
  }
}

function ownShops(db: Database) {
  return {
    find: (id: number) => db.objectForPrimaryKey('Shop', id),
    list: (mallId: number) =>
      db.objects('Shop').filter({ mall_id: mallId, isDeleted: false }).sorted('shop_name'),
    refresh(mallId: number, shops: readonly NewRecords['Shop'][]) {
      db.write(() => {
        db.objects('Shop').filter({ mall_id: mallId }).update({ isDeleted: true })
        for (const values of shops) db.upsert('Shop', values)
        db.objects('Shop').filter({ mall_id: mallId, isDeleted: true }).delete()
      })
    },
  }
}

/** The phone's storage with the yardstick's SQLite under it. */
function connectionOf(db: Sqlite): SqliteConnection {
  return {
    execSync: sql => db.exec(sql),
    prepareSync: sql => {
      const statement = db.prepare(sql)
      return { executeSync: values => statement.run(values) }
    },
    getAllAsync: <Row>(sql: string) => Promise.resolve(db.prepare(sql).all() as Row[]),
    withTransactionSync: task => db.transaction(task)(),
  }
}

setFlagsFromString('--expose_gc')
const collectGarbage = runInNewContext('gc') as () => void

/** What a run takes when nothing else gets in its way: the fastest quarter stays below it. */
function quartile(values: number[]) {
  return values.sort((a, b) => a - b)[Math.floor(values.length / 4)]!
}

/**
 * Runs both in turns, so that a busy moment of the machine hits both, and answers how many times as
 * fast ours is. Each run gets an input of its own, and nobody pays for the garbage of the other.
 */
function compare<Input>(
  rounds: number,
  makeInput: (round: number) => Input,
  theirs: (input: Input) => void,
  ours: (input: Input) => void,
) {
  const times = [theirs, ours].map(work => ({ work, taken: [] as number[] }))
  for (let round = 0; round < rounds; round++) {
    for (const { work, taken } of times) {
      const input = makeInput(round)
      collectGarbage()
      const start = performance.now()
      work(input)
      taken.push(performance.now() - start)
    }
  }
  const [theirTime, ownTime] = times.map(({ taken }) => quartile(taken.slice(rounds / 4)))
  return theirTime! / ownTime!
}

function print(measure: string, ratio: number, wanted: number) {
  const verdict = ratio >= wanted ? '' : '  TOO SLOW'
  console.log(
    `database: ${measure}: ${ratio.toFixed(1)} times as fast (at least ${wanted})${verdict}`,
  )
  if (verdict) process.exitCode = 1
}

export async function benchDatabase(): Promise<void> {
  const SqliteDatabase = installSqlite()
  const folder = mkdtempSync(join(tmpdir(), 'bench-database-'))
  const ownFile = new SqliteDatabase(join(folder, 'own.db'))
  const sqliteFile = new SqliteDatabase(join(folder, 'sqlite.db'))
  try {
    const storage = sqliteStorage({ open: () => connectionOf(ownFile), setAside() {} })
    const store = (changes: Parameters<typeof storage.write>[0]) => void storage.write(changes)
    const open = async () => {
      const { rows, changes } = migrate(await storage.read(), schemaVersions.schemas)
      if (changes.length > 0) store(changes)
      return new Database(schemaVersions.current().types, rows, store)
    }
    const sqlite = sqliteShops(sqliteFile)
    const own = ownShops(await open())
    for (let mall = 1; mall <= MALLS; mall++) {
      const shops = Array.from({ length: SHOPS_OF_A_MALL }, (_, i) => shop(mall * 10_000 + i, mall))
      sqlite.refresh(mall, shops)
      own.refresh(mall, shops)
    }

    const keys = Array.from(
      { length: 5_000 },
      (_, index) => ((index % MALLS) + 1) * 10_000 + (index % SHOPS_OF_A_MALL),
    )
    const findAll = (find: (id: number) => unknown) => () => keys.forEach(key => find(key))
    const byKey = compare(20, () => undefined, findAll(sqlite.find), findAll(own.find))
    print('a record by its key', byKey, 5)

    const listAll = (list: (mall: number) => unknown) => () => {
      for (let mall = 1; mall <= MALLS; mall++) list(mall)
    }
    const ofMall = compare(20, () => undefined, listAll(sqlite.list), listAll(own.list))
    print("one mall's 300 shops with a condition, sorted", ofMall, 1)

    const refreshed = compare(
      40,
      refreshedShops,
      shops => sqlite.refresh(REFRESHED_MALL, shops),
      shops => own.refresh(REFRESHED_MALL, shops),
    )
    print('a refresh of 2,000 records, one in twenty changed', refreshed, 1)

    const openings: number[] = []
    let opened = 0
    for (let round = 0; round < 7; round++) {
      const start = performance.now()
      const db = await open()
      openings.push(performance.now() - start)
      opened = db.objects('Shop').length
    }
    if (opened < 10_000) throw new Error(`Only ${opened} records came back from storage.`)
    print(`opening ${opened} records, against 300 ms`, 300 / quartile(openings), 1)
  } finally {
    ownFile.close()
    sqliteFile.close()
    rmSync(folder, { recursive: true })
  }
}

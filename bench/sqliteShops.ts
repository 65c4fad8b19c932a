import type { DatabaseSync, SQLInputValue } from 'node:sqlite'
import type { NewRecords, Shop } from '@/core/database/records'
import { schemaVersions } from '@/core/database/schema/schemaVersions'

// The reference: the same work in SQLite, written as a careful developer would do it.

export function runTransaction(db: DatabaseSync, work: () => void) {
  db.exec('BEGIN')
  work()
  db.exec('COMMIT')
}

const shopFields = Object.entries(schemaVersions.current().types.Shop.fields).map(
  ([name, field]) => ({ name, kind: typeof field === 'object' ? field.kind : field }),
)

function toColumn(value: unknown) {
  if (value instanceof Date) return value.getTime()
  if (typeof value === 'boolean') return Number(value)
  return Array.isArray(value) ? JSON.stringify(value) : ((value ?? null) as SQLInputValue)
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

export function sqliteShops(db: DatabaseSync) {
  const names = shopFields.map(({ name }) => name)
  const columns = names.map(name => (name === 'id' ? 'id INTEGER PRIMARY KEY' : name))
  db.exec(`
    PRAGMA page_size = 8192;
    PRAGMA journal_mode = WAL;
    PRAGMA synchronous = NORMAL;
    CREATE TABLE Shop (${columns.join(', ')});
    CREATE INDEX shopsOfMall ON Shop (mall_id);
  `)
  const given = names.filter(name => name !== 'isbookmark')
  const upsert = db.prepare(
    `INSERT INTO Shop (${given.join(', ')}) VALUES (${given.map(() => '?').join(', ')})
     ON CONFLICT (id) DO UPDATE SET ${given.map(name => `${name} = excluded.${name}`).join(', ')}`,
  )
  const byKey = db.prepare('SELECT * FROM Shop WHERE id = ?')
  const all = db.prepare('SELECT * FROM Shop')
  const ofMall = db.prepare(
    'SELECT * FROM Shop WHERE mall_id = ? AND isDeleted = 0 ORDER BY shop_name COLLATE NOCASE',
  )
  const mark = db.prepare('UPDATE Shop SET isDeleted = 1 WHERE mall_id = ?')
  const sweep = db.prepare('DELETE FROM Shop WHERE mall_id = ? AND isDeleted = 1')
  return {
    find: (id: number) => toShop(byKey.get(id) as Record<string, unknown>),
    readAll: () => (all.all() as Record<string, unknown>[]).map(toShop),
    list: (mallId: number) => (ofMall.all(mallId) as Record<string, unknown>[]).map(toShop),
    refresh(mallId: number, shops: readonly NewRecords['Shop'][]) {
      runTransaction(db, () => {
        mark.run(mallId)
        for (const values of shops) {
          upsert.run(...given.map(name => toColumn(values[name as keyof Shop])))
        }
        sweep.run(mallId)
      })
    },
  }
}

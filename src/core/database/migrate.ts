import type { RowChange, StoredRow } from '@/platform/storedRow'
import { readRules, type FieldRule, type TypeRules } from './recordRules'
import type { SchemaVersion, StoredFields } from './schema/schemaVersion'
import { joinValues, splitValues } from './storedText'

/** The stored version is a row like any other, so that it changes in one unit with the records. */
const versionRow = { table: 'schema', key: 'version', place: 0 }

/** A stored row with its values under their names, so that migrations can work on them. */
type Entry = { key: string; readonly place: number; fields: StoredFields }
type Entries = Map<string, Entry[]>

function readVersion(rows: readonly StoredRow[]): number {
  return Number(rows.find(({ table }) => table === versionRow.table)?.text ?? -1)
}

/** Applies a change to the records that live inside a field; other values stay as they are. */
function mapEmbedded(
  { kind, target }: FieldRule,
  value: unknown,
  change: (type: TypeRules, item: unknown) => unknown,
) {
  if (!target?.isEmbedded || value === null) return value
  return kind === 'listOf'
    ? (value as unknown[]).map(item => change(target, item))
    : change(target, value)
}

function toFields(type: TypeRules, values: unknown): StoredFields {
  const named = type.fields.map((field, index) => {
    return [field.name, mapEmbedded(field, (values as unknown[])[index], toFields)] as const
  })
  return Object.fromEntries(named)
}

function toValues(type: TypeRules, fields: unknown): unknown[] {
  return type.fields.map(field =>
    mapEmbedded(field, (fields as StoredFields)[field.name], toValues),
  )
}

/** The fields of the type: new ones get their default or empty value, dropped ones are gone. */
function reshape(type: TypeRules, stored: unknown): StoredFields {
  const reshaped = type.fields.map(field => {
    const value = (stored as StoredFields)[field.name]
    const isEmpty = value === undefined || (value === null && !field.isOptional)
    return [field.name, isEmpty ? field.empty : mapEmbedded(field, value, reshape)] as const
  })
  return Object.fromEntries(reshaped)
}

function openWith(before: Entries, schema: SchemaVersion): Entries {
  const after: Entries = new Map()
  const rules = readRules(schema.types)
  for (const type of rules.values()) {
    const entries = before.get(type.name) ?? []
    after.set(
      type.name,
      entries.map(({ key, place, fields }) => ({ key, place, fields: reshape(type, fields) })),
    )
  }
  const objects = (entries: Entries) => (type: string) =>
    (entries.get(type) ?? []).map(({ fields }) => fields)
  schema.migration(
    { objects: objects(before) },
    { objects: objects(after), deleteAll: type => after.set(type, []) },
  )
  for (const { name, primaryKey } of rules.values()) {
    if (!primaryKey) continue
    const entries = after.get(name) ?? []
    for (const entry of entries) entry.key = String(entry.fields[primaryKey])
    if (new Set(entries.map(({ key }) => key)).size < entries.length) {
      throw new Error(`Records of ${name} share a primary key in version ${schema.schemaVersion}.`)
    }
  }
  return after
}

function parse(rows: readonly StoredRow[], schema: SchemaVersion): Entries {
  const rules = readRules(schema.types)
  const entries: Entries = new Map([...rules.keys()].map(name => [name, []]))
  for (const { table, key, place, text } of rows) {
    const type = rules.get(table)
    if (!type) continue
    entries.get(table)?.push({ key, place, fields: toFields(type, splitValues(type, text)) })
  }
  entries.forEach(group => group.sort((a, b) => a.place - b.place))
  return entries
}

function toRows(entries: Entries, schema: SchemaVersion): StoredRow[] {
  const rows: StoredRow[] = [{ ...versionRow, text: String(schema.schemaVersion) }]
  for (const type of readRules(schema.types).values()) {
    for (const { key, place, fields } of entries.get(type.name) ?? []) {
      rows.push({ table: type.name, key, place, text: joinValues(type, toValues(type, fields)) })
    }
  }
  return rows
}

/**
 * Brings stored rows to the newest version, one version at a time, so that no version's migration
 * is skipped. Answers the rows to open and what has to change in storage for it.
 */
export function migrate(
  rows: readonly StoredRow[],
  schemas: readonly SchemaVersion[],
): { rows: readonly StoredRow[]; changes: readonly RowChange[] } {
  const newest = schemas.at(-1)!
  const version = readVersion(rows)
  if (version === newest.schemaVersion) return { rows, changes: [] }
  const stored = schemas.find(({ schemaVersion }) => schemaVersion === version)
  // A new file holds nothing that would have to go through the versions between.
  if (!stored && rows.length > 0) throw new Error(`The database file has version ${version}.`)

  const migrated = stored
    ? schemas.slice(schemas.indexOf(stored) + 1).reduce(openWith, parse(rows, stored))
    : new Map<string, Entry[]>()
  const migratedRows = toRows(migrated, newest)
  const nameOf = ({ table, key }: StoredRow) => JSON.stringify([table, key])
  const kept = new Set(migratedRows.map(nameOf))
  const dropped = rows.filter(row => !kept.has(nameOf(row)))
  return {
    rows: migratedRows,
    changes: [...dropped.map(row => ({ ...row, text: null })), ...migratedRows],
  }
}

import { readRules, type FieldRule, type Key, type TypeRules } from './recordRules'
import type { SchemaVersion, StoredFields } from './schema/schemaVersion'
import type { StoredTables, StoredValues } from './storedValues'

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

/** Gives the values their names, so that migrations can work on them. */
function toFields(type: TypeRules, values: unknown): StoredFields {
  const named = type.fields.map((field, index) => {
    return [field.name, mapEmbedded(field, (values as StoredValues)[index], toFields)] as const
  })
  return Object.fromEntries(named)
}

function toValues(type: TypeRules, fields: unknown): StoredValues {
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

/** Brings stored records from one schema version to the next. */
export function migrate(
  tables: StoredTables,
  previous: SchemaVersion,
  next: SchemaVersion,
): StoredTables {
  const before = new Map<string, StoredFields[]>()
  for (const type of readRules(previous.types).values()) {
    const records = [...(tables.get(type.name)?.values() ?? [])]
    before.set(
      type.name,
      records.map(values => toFields(type, values)),
    )
  }
  const types = [...readRules(next.types).values()]
  const after = new Map<string, StoredFields[]>()
  for (const type of types) {
    const records = before.get(type.name) ?? []
    after.set(
      type.name,
      records.map(fields => reshape(type, fields)),
    )
  }
  next.migration(
    { objects: type => before.get(type) ?? [] },
    { objects: type => after.get(type) ?? [], deleteAll: type => after.set(type, []) },
  )
  return new Map(types.map(type => [type.name, toTable(type, after.get(type.name)!)]))
}

function toTable(type: TypeRules, records: readonly StoredFields[]): Map<Key, StoredValues> {
  const { name, primaryKey } = type
  const table = new Map<Key, StoredValues>()
  for (const [index, fields] of records.entries()) {
    table.set(primaryKey ? (fields[primaryKey] as Key) : index, toValues(type, fields))
  }
  if (table.size < records.length) throw new Error(`Records of ${name} share a primary key.`)
  return table
}

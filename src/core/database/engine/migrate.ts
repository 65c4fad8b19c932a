import type { SchemaVersion, StoredFields } from '@/core/database/schema/schemaVersion'
import { readRules, type FieldRule, type Key, type TypeRules } from './recordRules'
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

export function migrate(
  tables: StoredTables,
  previous: SchemaVersion,
  next: SchemaVersion,
): StoredTables {
  const previousTypes = readRules(previous.types)
  const before = (name: string) => {
    const type = previousTypes.get(name)
    return Array.from(tables.get(name)?.values() ?? [], values => toFields(type!, values))
  }
  const types = [...readRules(next.types).values()]
  const after = new Map(
    types.map(type => [type.name, before(type.name).map(fields => reshape(type, fields))]),
  )
  next.migration(
    { objects: before },
    { objects: name => after.get(name) ?? [], deleteAll: name => after.set(name, []) },
  )
  return new Map(types.map(type => [type.name, toTable(type, after.get(type.name)!)]))
}

function toTable(type: TypeRules, records: readonly StoredFields[]): Map<Key, StoredValues> {
  const { name, primaryKey } = type
  const table = new Map(
    records.map((fields, index) => {
      const key = primaryKey ? (fields[primaryKey] as Key) : index
      return [key, toValues(type, fields)]
    }),
  )
  if (table.size < records.length) throw new Error(`Records of ${name} share a primary key.`)
  return table
}

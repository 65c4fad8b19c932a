import { freeze, type AnyRecord, type FieldRule, type Key, type TypeRules } from './recordRules'
import { isSame } from './recordValues'

/** A record's values in the order of its type's fields, with dates in milliseconds and links as keys. */
export type StoredValues = unknown[]

/** For each type's name, its stored records by key, oldest first. */
export type StoredTables = Map<string, Map<Key, StoredValues>>

/** What a transaction has changed in the records of one type. */
export type TableChanges = {
  readonly type: string
  /** The keys of the records to remove before new ones are added. */
  readonly removed: readonly Key[]
  readonly added: readonly (readonly [Key, StoredValues])[]
  /** Records that stay: their keys, the places of the changed values, and the new values. */
  readonly changed: readonly (readonly [Key, places: number[], values: unknown[]])[]
}

export function toStored({ fields }: TypeRules, record: AnyRecord): StoredValues {
  return Object.values(record).map((value, place) => valueToStored(fields[place]!, value))
}

export function isStored({ fields }: TypeRules, values: unknown): values is StoredValues {
  if (!Array.isArray(values) || values.length !== fields.length) return false
  for (let place = 0; place < fields.length; place++) {
    const field = fields[place]!
    const value: unknown = values[place]
    // Most values are texts, and every start of the app asks this of every value.
    if (typeof value === 'string' && field.kind === 'string') continue
    if (!isStoredValue(field, value)) return false
  }
  return true
}

function isStoredValue({ kind, isOptional, target, fits }: FieldRule, value: unknown): boolean {
  if (value === null) return isOptional
  if (kind === 'date') return Number.isFinite(value)
  if (!target) return fits(value)
  const isLinked = (item: unknown) =>
    target.isEmbedded ? isStored(target, item) : ['string', 'number'].includes(typeof item)
  return kind === 'listOf' ? Array.isArray(value) && value.every(isLinked) : isLinked(value)
}

/** The places where a record differs from the one found earlier, and its values there. */
export function changedValues({ fields }: TypeRules, found: AnyRecord, record: AnyRecord) {
  const places: number[] = []
  const values: unknown[] = []
  const foundValues = Object.values(found)
  let place = 0
  for (const name in record) {
    const value = record[name]
    if (value !== foundValues[place] && !isSame(foundValues[place], value)) {
      places.push(place)
      values.push(valueToStored(fields[place]!, value))
    }
    place++
  }
  return { places, values }
}

function valueToStored({ kind, target }: FieldRule, value: unknown): unknown {
  if (typeof value !== 'object' || value === null) return value
  if (!target) return kind === 'date' ? (value as Date).getTime() : value
  const linkToStored = (record: unknown) =>
    target.isEmbedded
      ? toStored(target, record as AnyRecord)
      : (record as AnyRecord)[target.primaryKey!]
  return kind === 'listOf' ? (value as unknown[]).map(linkToStored) : linkToStored(value)
}

/** Finds the record of a keyed type by its key. */
type FindLinked = (target: TypeRules, key: Key) => AnyRecord | undefined

export function fromStored(
  { fields, blank }: TypeRules,
  values: StoredValues,
  findLinked: FindLinked,
): AnyRecord {
  const record: Record<string, unknown> = { ...blank }
  for (let place = 0; place < fields.length; place++) {
    const field = fields[place]!
    record[field.name] = valueFromStored(field, values[place], findLinked)
  }
  return freeze(record)
}

function valueFromStored({ kind, target }: FieldRule, value: unknown, findLinked: FindLinked) {
  if (value === null) return null
  if (kind === 'date') return new Date(value as number)
  if (!target) return Array.isArray(value) ? freeze(value) : value
  const linkFromStored = (stored: unknown) =>
    target.isEmbedded
      ? fromStored(target, stored as StoredValues, findLinked)
      : (findLinked(target, stored as Key) ?? null)
  if (kind === 'link') return linkFromStored(value)
  return freeze((value as unknown[]).map(linkFromStored).filter(Boolean))
}

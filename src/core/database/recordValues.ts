import { blankRecord, freeze, type AnyRecord, type FieldRule, type TypeRules } from './recordRules'

/** Finds or stores the record of a keyed type that a field links to. */
export type LinkTo = (target: TypeRules, value: AnyRecord) => AnyRecord | null

function readLink(target: TypeRules, value: unknown, linkTo: LinkTo) {
  if (typeof value !== 'object' || value === null) {
    throw new TypeError(`${target.name} takes a record.`)
  }
  return target.isEmbedded
    ? makeRecord(target, value as AnyRecord, linkTo)
    : linkTo(target, value as AnyRecord)
}

function readValue(type: TypeRules, field: FieldRule, value: unknown, linkTo: LinkTo): unknown {
  if (field.fits(value)) {
    return Array.isArray(value) ? freeze([...(value as unknown[])]) : value
  }
  const { kind, target } = field
  if (value === null && (field.isOptional || field.initial !== undefined)) {
    return field.isOptional ? null : field.initial
  }
  if (target && kind === 'link') return readLink(target, value, linkTo)
  if (target && Array.isArray(value)) {
    return freeze(value.map(item => readLink(target, item, linkTo)).filter(Boolean))
  }
  // The value itself stays out of the message, which may end up in a crash report.
  throw new TypeError(
    `${type.name}.${field.name} takes ${kind}, not ${value === null ? 'null' : typeof value}.`,
  )
}

/** The given values of a type, checked; names that the type does not know are left out. */
export function readValues(
  type: TypeRules,
  values: AnyRecord,
  linkTo: LinkTo,
): Record<string, unknown> {
  const read: Record<string, unknown> = {}
  for (const field of type.fields) {
    const value = values[field.name]
    if (value !== undefined) read[field.name] = readValue(type, field, value, linkTo)
  }
  return read
}

// The loops below count, because they run for every field of a refreshed list.

/** A new record, or the existing one with the given values in their places. */
export function makeRecord(
  type: TypeRules,
  values: AnyRecord,
  linkTo: LinkTo,
  existing?: AnyRecord,
): AnyRecord {
  const record: Record<string, unknown> = { ...(existing ?? blankRecord(type)) }
  for (let index = 0; index < type.fields.length; index++) {
    const field = type.fields[index]!
    const value = values[field.name]
    if (value !== undefined) {
      const isText = typeof value === 'string' && field.kind === 'string'
      record[field.name] = isText ? value : readValue(type, field, value, linkTo)
    } else if (!existing) {
      if (field.initial === undefined) throw new TypeError(`${type.name}.${field.name} is missing.`)
      record[field.name] = field.initial
    }
  }
  return freeze(record)
}

/** Whether the existing record with the given values in their places equals another one. */
export function wouldEqual(
  type: TypeRules,
  values: AnyRecord,
  existing: AnyRecord,
  other: AnyRecord,
): boolean {
  // Records have their fields in the declared order, and a list is read faster than fields by name.
  const ownValues = Object.values(other)
  for (let index = 0; index < ownValues.length; index++) {
    const { name } = type.fields[index]!
    const own = ownValues[index]
    const value = values[name] === undefined ? existing[name] : values[name]
    if (own !== value && !isSame(own, value)) return false
  }
  return true
}

/** Whether a value equals that of a record, down to the records inside it. */
export function isSame(own: unknown, value: unknown): boolean {
  if (own === value) return true
  if (typeof own !== 'object' || typeof value !== 'object' || !own || !value) return false
  if (own instanceof Date || value instanceof Date) return Number(own) === Number(value)
  if (Array.isArray(own) && own.length !== (value as unknown[]).length) return false
  return Object.keys(own).every(name =>
    isSame((own as AnyRecord)[name], (value as AnyRecord)[name]),
  )
}

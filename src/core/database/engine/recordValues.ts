import { freeze, type AnyRecord, type FieldRule, type TypeRules } from './recordRules'

/** Finds or stores the record of a keyed type that a field links to. */
type LinkTo = (target: TypeRules, value: AnyRecord) => AnyRecord | null

function readLink(target: TypeRules, value: unknown, linkTo: LinkTo) {
  if (typeof value !== 'object' || value === null) {
    throw new TypeError(`${target.name} takes a record.`)
  }
  return target.isEmbedded
    ? makeRecord(target, value as AnyRecord, linkTo)
    : linkTo(target, value as AnyRecord)
}

function readValue(type: TypeRules, field: FieldRule, value: unknown, linkTo: LinkTo): unknown {
  // Most values are texts, and this is asked for every value of a refreshed list.
  if (typeof value === 'string' && field.kind === 'string') return value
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
  // The message may end up in a crash report, so it does not contain the value.
  throw new TypeError(
    `${type.name}.${field.name} takes ${kind}, not ${value === null ? 'null' : typeof value}.`,
  )
}

/** A new record, or a copy of the existing one. Fields that the type does not have are left out. */
export function makeRecord(
  type: TypeRules,
  values: AnyRecord,
  linkTo: LinkTo,
  existing?: AnyRecord,
): AnyRecord {
  const record: Record<string, unknown> = { ...(existing ?? type.blank) }
  for (const name in values) {
    const field = type.fieldsByName.get(name)
    const value = values[name]
    if (field && value !== undefined) record[name] = readValue(type, field, value, linkTo)
  }
  const missing = !existing && type.required.find(name => values[name] === undefined)
  if (missing) throw new TypeError(`${type.name}.${missing} is missing.`)
  return freeze(record)
}

/** Whether two values of one field, or two records of one type, are equal. */
export function isSame(one: unknown, other: unknown): boolean {
  if (one === other) return true
  if (typeof one !== 'object' || typeof other !== 'object' || !one || !other) return false
  if (one instanceof Date) return other instanceof Date && one.getTime() === other.getTime()
  const values = Object.values(one) as unknown[]
  const otherValues = Object.values(other) as unknown[]
  for (let index = 0; index < values.length; index++) {
    if (!isSame(values[index], otherValues[index])) return false
  }
  return values.length === otherValues.length
}

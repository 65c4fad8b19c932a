import { blankRecord, freeze, type AnyRecord, type FieldRule, type TypeRules } from './recordRules'

/** Finds the record of a keyed type by its key. */
export type FindLinked = (target: TypeRules, key: unknown) => AnyRecord | undefined

/**
 * A record is stored as the JSON list of its values, in the order in which its type declares the
 * fields, with dates in milliseconds and links to keyed records as their keys. In place of each
 * text stands its length: the texts themselves follow one after the other on the next lines. Most
 * of a record is text, much of it JSON with many quotation marks, and to quote all that once more
 * took longer than the rest of storing it.
 */
export function toText(type: TypeRules, record: AnyRecord): string {
  return joinValues(type, valuesOf(type, record))
}

export function fromText(type: TypeRules, text: string, findLinked: FindLinked): AnyRecord {
  return recordOf(type, splitValues(type, text), findLinked)
}

/** `values` are in their stored form, and are used up. */
export function joinValues({ textFields }: TypeRules, values: unknown[]): string {
  const parts = ['']
  for (const index of textFields) {
    const text = values[index] as string | null
    if (text === null) continue
    parts.push(text)
    values[index] = text.length
  }
  parts[0] = `${JSON.stringify(values)}\n`
  return parts.join('')
}

export function splitValues({ textFields }: TypeRules, stored: string): unknown[] {
  let start = stored.indexOf('\n') + 1
  const values = JSON.parse(stored.slice(0, start)) as unknown[]
  for (const index of textFields) {
    const length = values[index] as number | null
    if (length === null) continue
    values[index] = stored.slice(start, start + length)
    start += length
  }
  return values
}

function valuesOf(type: TypeRules, record: AnyRecord): unknown[] {
  // Records are copies of their type's blank one, which has the fields in the declared order.
  const values = Object.values(record)
  for (const [index, field] of type.converted) {
    const value = values[index]
    if (value !== null) values[index] = toStored(field, value)
  }
  return values
}

function toStored({ kind, target }: FieldRule, value: unknown): unknown {
  if (!target) return kind === 'date' ? (value as Date).getTime() : value
  const linkToStored = (record: unknown) =>
    target.isEmbedded
      ? valuesOf(target, record as AnyRecord)
      : (record as AnyRecord)[target.primaryKey!]
  return kind === 'listOf' ? (value as unknown[]).map(linkToStored) : linkToStored(value)
}

function recordOf(type: TypeRules, values: unknown[], findLinked: FindLinked): AnyRecord {
  for (const [index, field] of type.converted) {
    const value = values[index]
    if (value !== null) values[index] = fromStored(field, value, findLinked)
  }
  const record: Record<string, unknown> = { ...blankRecord(type) }
  const { fields } = type
  for (let index = 0; index < fields.length; index++) record[fields[index]!.name] = values[index]
  return freeze(record)
}

function fromStored({ kind, target }: FieldRule, value: unknown, findLinked: FindLinked): unknown {
  if (!target) return kind === 'date' ? new Date(value as number) : freeze(value as unknown[])
  const linkFromStored = (stored: unknown) =>
    target.isEmbedded
      ? recordOf(target, stored as unknown[], findLinked)
      : (findLinked(target, stored) ?? null)
  if (kind === 'link') return linkFromStored(value)
  return freeze((value as unknown[]).map(linkFromStored).filter(Boolean))
}

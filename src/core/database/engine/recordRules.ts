import type { Field, Kind, RecordTypes } from '@/core/database/schema/recordType'

export type AnyRecord = Readonly<Record<string, unknown>>
export type Key = string | number

/** A declared field, prepared for the engine. */
export type FieldRule = {
  readonly name: string
  readonly kind: Kind | 'link' | 'listOf'
  readonly isOptional: boolean
  /** The value of a new record that does not name the field; undefined if it has to be named. */
  readonly initial: unknown
  /** The value, in its stored form, for records that were stored before the type had the field. */
  readonly empty: unknown
  readonly target: TypeRules | undefined
  readonly fits: (value: unknown) => boolean
}

export type TypeRules = {
  readonly name: string
  readonly primaryKey: string | undefined
  readonly isEmbedded: boolean
  readonly fields: readonly FieldRule[]
  readonly fieldsByName: ReadonlyMap<string, FieldRule>
  readonly required: readonly string[]
  /** New records are copies of this one, so that all have their fields in the declared order. */
  readonly blank: AnyRecord
}

const emptyList: readonly never[] = Object.freeze([])

/** In their stored form. */
const emptyValues: Record<Kind, unknown> = {
  int: 0,
  float: 0,
  bool: false,
  string: '',
  date: 0,
  'int[]': emptyList,
  'string[]': emptyList,
}

const fits: Record<Kind, (value: unknown) => boolean> = {
  int: Number.isInteger,
  float: Number.isFinite,
  bool: value => typeof value === 'boolean',
  string: value => typeof value === 'string',
  date: value => value instanceof Date && !Number.isNaN(value.getTime()),
  'int[]': value => Array.isArray(value) && value.every(Number.isInteger),
  'string[]': value => Array.isArray(value) && value.every(item => typeof item === 'string'),
}

function fieldRule(name: string, field: Field, typeRules: (type: string) => TypeRules): FieldRule {
  if (typeof field === 'object' && !('kind' in field)) {
    const isLink = 'link' in field
    const empty = isLink ? null : emptyList
    return {
      name,
      kind: isLink ? 'link' : 'listOf',
      isOptional: isLink,
      initial: empty,
      empty,
      target: typeRules(isLink ? field.link : field.listOf),
      // Linked records are read by the rules of their own type.
      fits: () => false,
    }
  }
  const declared = typeof field === 'object' ? field.kind : field
  const givenDefault = typeof field === 'object' ? field.default : undefined
  const isOptional = declared.endsWith('?')
  const kind = (isOptional ? declared.slice(0, -1) : declared) as Kind
  const empty = givenDefault ?? (isOptional ? null : emptyValues[kind])
  const mayBeLeftOut = isOptional || kind.endsWith('[]') || givenDefault !== undefined
  return {
    name,
    kind,
    isOptional,
    initial: mayBeLeftOut ? empty : undefined,
    empty,
    target: undefined,
    fits: fits[kind],
  }
}

/** Engines are much faster if all records have the same shape from the beginning, as parsed ones do. */
function blankRecord(fields: readonly FieldRule[]): AnyRecord {
  const names = fields.map(({ name }) => `${JSON.stringify(name)}:null`)
  const blank = JSON.parse(`{${names.join()}}`) as Record<string, unknown>
  for (const { name, initial = null } of fields) blank[name] = initial
  return blank
}

/** The rules of every type, linked types before those that link to them. */
export function readRules(types: RecordTypes): ReadonlyMap<string, TypeRules> {
  const rules = new Map<string, TypeRules>()
  function typeRules(name: string): TypeRules {
    const known = rules.get(name)
    if (known) return known
    const type = types[name]
    if (!type) throw new Error(`There is no record type ${name}.`)
    const fields = Object.entries(type.fields).map(([field, declared]) =>
      fieldRule(field, declared, typeRules),
    )
    const made: TypeRules = {
      name,
      primaryKey: type.primaryKey,
      isEmbedded: type.embedded ?? false,
      fields,
      fieldsByName: new Map(fields.map(field => [field.name, field])),
      required: fields.filter(({ initial }) => initial === undefined).map(({ name }) => name),
      blank: blankRecord(fields),
    }
    rules.set(name, made)
    return made
  }
  Object.keys(types).forEach(typeRules)
  return rules
}

/** An attempt to change a record throws an error, except in a release, where freezing would take too long. */
export const freeze: <Value extends object>(value: Value) => Readonly<Value> =
  typeof __DEV__ !== 'undefined' && __DEV__ ? Object.freeze : value => value

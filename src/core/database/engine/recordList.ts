import { isSame } from './recordValues'
import type { Table } from './table'

type Scalar = string | number | boolean | Date | null

/** Field values that a record has to have, all of them. */
export type Conditions<T> = {
  readonly [Field in keyof T as T[Field] extends Scalar ? Field : never]?: T[Field]
}

type SortField<T> = {
  [Field in keyof T & string]: T[Field] extends Scalar
    ? Field
    : T[Field] extends readonly unknown[]
      ? never
      : `${Field}.${keyof NonNullable<T[Field]> & string}`
}[keyof T & string]

/** A field, or one of a linked record ("mallName.en"); a minus in front sorts it downwards. */
type SortKey<T> = SortField<T> | `-${SortField<T>}`

/** The records as they were when the list was read: ask the database again to see later changes. */
export interface RecordList<T> extends ReadonlyArray<T> {
  filter<S extends T>(condition: (record: T, index: number) => record is S): OwnList<S>
  filter(condition: Conditions<T> | ((record: T, index: number) => unknown)): OwnList<T>
  /** Sorts by the first key, equal records by the second, and so on. Letter case does not count. */
  sorted(...keys: SortKey<T>[]): OwnList<T>
  /** In a write transaction: gives these values to every record of the list that is still stored. */
  update(values: Partial<T>): void
  /** In a write transaction: deletes the records of the list. */
  delete(): void
}

/** The list of all records is shared; a filtered or sorted one belongs to the caller, who may change it. */
type OwnList<T> = RecordList<T> & T[]

/** What a list needs to know of the database that it came from. */
type ListOwner = {
  updateAll(table: Table, records: readonly object[], values: object): void
  deleteAll(table: Table, records: readonly object[]): void
}

export class StoredList<T extends object> extends Array<T> {
  // Private fields, so that code which loops over the list's own fields does not see them.
  readonly #owner: ListOwner
  readonly #table: Table

  // `map`, `slice` and the like answer with ordinary arrays.
  static override get [Symbol.species]() {
    return Array
  }

  constructor(owner: ListOwner, table: Table, records: readonly T[]) {
    super(records.length)
    this.#owner = owner
    this.#table = table
    for (let index = 0; index < records.length; index++) this[index] = records[index]!
  }

  override filter(condition: object | ((record: T, index: number) => unknown)): StoredList<T> {
    if (typeof condition === 'function') {
      return this.#listOf(super.filter(condition as (record: T, index: number) => unknown))
    }
    const wanted = Object.entries(condition) as [keyof T, Scalar][]
    return this.#listOf(
      wanted.reduce<readonly T[]>((records, [field, value]) => select(records, field, value), this),
    )
  }

  sorted(...keys: string[]) {
    return this.#listOf(sortRecords(this, keys) as T[])
  }

  update(values: object) {
    this.#owner.updateAll(this.#table, this, values)
  }

  delete() {
    this.#owner.deleteAll(this.#table, this)
  }

  #listOf(records: readonly T[]) {
    return new StoredList(this.#owner, this.#table, records)
  }
}

function select<T>(records: readonly T[], field: keyof T, value: Scalar): T[] {
  const isDate = value instanceof Date
  const found: T[] = []
  for (let index = 0; index < records.length; index++) {
    const record = records[index]!
    const own = record[field]
    if (own === value || (isDate && isSame(own, value))) found.push(record)
  }
  return found
}

function readKey(key: string) {
  const isDescending = key.startsWith('-')
  const [field = '', linkedField] = (isDescending ? key.slice(1) : key).split('.')
  function read(record: object): Scalar {
    const own = (record as Record<string, unknown>)[field]
    const value = linkedField ? (own as Record<string, unknown> | null)?.[linkedField] : own
    return (typeof value === 'string' ? value.toLowerCase() : (value ?? null)) as Scalar
  }
  return { read, sign: isDescending ? -1 : 1 }
}

function compare(a: Scalar, b: Scalar): number {
  if (a === null || b === null) return Number(a !== null) - Number(b !== null)
  return a < b ? -1 : a > b ? 1 : 0
}

function sortRecords(records: readonly object[], keys: string[]): object[] {
  const order = keys.map(readKey)
  const entries = Array.from(records, record => ({
    record,
    values: order.map(({ read }) => read(record)),
  }))
  entries.sort((a, b) => {
    for (const [index, { sign }] of order.entries()) {
      const difference = compare(a.values[index]!, b.values[index]!)
      if (difference !== 0) return difference * sign
    }
    return 0
  })
  return entries.map(({ record }) => record)
}

/** Types are plain data, which the engine reads, and from which the compiler derives the type of a record. */
type KindValues = {
  int: number
  float: number
  bool: boolean
  string: string
  date: Date
  'int[]': readonly number[]
  'string[]': readonly string[]
}

type ScalarKind = 'int' | 'float' | 'bool' | 'string' | 'date'
export type Kind = keyof KindValues
/** A question mark lets the field hold null. */
type DeclaredKind = Kind | `${ScalarKind}?`

export type Field =
  | DeclaredKind
  /** The default is for new records that do not name the field. */
  | { readonly kind: DeclaredKind; readonly default: number | string | boolean }
  /** One record of another type, or null. */
  | { readonly link: string }
  | { readonly listOf: string }

export type RecordType = {
  readonly primaryKey?: string
  /** Records of an embedded type live inside the record that names them, and nowhere else. */
  readonly embedded?: true
  readonly fields: { readonly [name: string]: Field }
}

export type RecordTypes = { readonly [name: string]: RecordType }

type KindValue<K> = K extends `${infer Base extends ScalarKind}?`
  ? KindValues[Base] | null
  : K extends Kind
    ? KindValues[K]
    : never

type FieldValue<Types extends RecordTypes, F> = F extends { link: infer Name extends keyof Types }
  ? RecordOf<Types, Name> | null
  : F extends { listOf: infer Name extends keyof Types }
    ? readonly RecordOf<Types, Name>[]
    : F extends { kind: infer K }
      ? KindValue<K>
      : KindValue<F>

/** A record as the database returns it. */
export type RecordOf<Types extends RecordTypes, Name extends keyof Types> = {
  readonly [F in keyof Types[Name]['fields']]: FieldValue<Types, Types[Name]['fields'][F]>
}

type MayBeLeftOut =
  `${string}?` | `${string}[]` | { default: unknown } | { link: string } | { listOf: string }

type GivenValue<Types extends RecordTypes, F> = F extends { link: infer Name extends keyof Types }
  ? NewRecordOf<Types, Name> | null
  : F extends { listOf: infer Name extends keyof Types }
    ? readonly NewRecordOf<Types, Name>[]
    : FieldValue<Types, F>

/** The values for a new record. Fields with a default or an empty value may be left out. */
export type NewRecordOf<Types extends RecordTypes, Name extends keyof Types> = {
  readonly [
    F in keyof Types[Name]['fields'] as Types[Name]['fields'][F] extends MayBeLeftOut ? never : F
  ]: GivenValue<Types, Types[Name]['fields'][F]>
} & {
  readonly [
    F in keyof Types[Name]['fields'] as Types[Name]['fields'][F] extends MayBeLeftOut ? F : never
  ]?: GivenValue<Types, Types[Name]['fields'][F]>
}

/** The fields of an earlier version of a type, without those that a later version drops. */
export function without<Fields extends object, Dropped extends keyof Fields>(
  fields: Fields,
  ...dropped: Dropped[]
): Omit<Fields, Dropped> {
  const kept = { ...fields }
  for (const name of dropped) delete kept[name]
  return kept
}

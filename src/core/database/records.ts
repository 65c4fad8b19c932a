import type { NewRecordOf, RecordOf } from './schema/recordType'
import type { schemaVersions } from './schema/schemaVersions'

type Types = ReturnType<typeof schemaVersions.current>['types']

/** The types with records of their own; the others exist only inside those. */
export type RecordName = {
  [Name in keyof Types]: Types[Name] extends { embedded: true } ? never : Name
}[keyof Types]

/** The types whose records are found by a primary key. */
export type KeyedRecordName = {
  [Name in RecordName]: Types[Name] extends { primaryKey: string } ? Name : never
}[RecordName]

export type Records = { [Name in keyof Types]: RecordOf<Types, Name> }
export type NewRecords = { [Name in keyof Types]: NewRecordOf<Types, Name> }

export type KeyOf<Name extends KeyedRecordName> = Types[Name] extends {
  primaryKey: infer Field extends keyof Records[Name]
}
  ? Records[Name][Field]
  : never

export type LangText = Records['MultiLangText']
export type Mall = Records['Mall']
export type Shop = Records['Shop']

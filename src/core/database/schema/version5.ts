import type { SchemaVersion } from './schemaVersion'
import { schema as version4 } from './version4'

const { Dining } = version4.types

export const schema = {
  schemaVersion: 5,
  types: {
    ...version4.types,
    Dining: {
      primaryKey: 'id',
      fields: {
        ...Dining.fields,
        /** The mall's id and `rId` joined by "-": two malls may list the same restaurant. */
        id: 'string',
      },
    },
  },
  migration(_before, after) {
    // Old restaurants have no `id`. They are a cache: the next visit loads them again.
    after.deleteAll('Dining')
  },
} as const satisfies SchemaVersion

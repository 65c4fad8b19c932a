import type { SchemaVersion } from './schemaVersion'
import { schema as version2 } from './version2'

export const schema = {
  schemaVersion: 3,
  types: {
    ...version2.types,
    Bookmark: {
      primaryKey: 'objectId',
      fields: {
        objectId: 'string',
        /** The malls where the item is offered; 0 stands for every mall. */
        availableMallIds: 'int[]',
      },
    },
  },
  migration() {},
} as const satisfies SchemaVersion

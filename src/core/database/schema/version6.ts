import type { SchemaVersion } from './schemaVersion'
import { schema as version5 } from './version5'

const { EventHistory, Mall } = version5.types

export const schema = {
  schemaVersion: 6,
  types: {
    ...version5.types,
    Mall: {
      ...Mall,
      fields: {
        ...Mall.fields,
        /** The mall's place in the mall file's list. */
        sort: { kind: 'int', default: 0 },
      },
    },
    EventHistory: {
      ...EventHistory,
      fields: {
        ...EventHistory.fields,
        eventAttendMode: 'string',
        /** JSON text of the check-in codes. */
        qrCodes: 'string?',
      },
    },
  },
  migration(_before, after) {
    for (const mall of after.objects('Mall')) mall.sort = 0
  },
} as const satisfies SchemaVersion

import type { SchemaVersion } from './schemaVersion'
import { schema as version7 } from './version7'

const { Offer } = version7.types

export const schema = {
  schemaVersion: 8,
  types: {
    ...version7.types,
    Offer: {
      ...Offer,
      fields: {
        ...Offer.fields,
        /** JSON text; empty for offers stored before this field existed, until they are refreshed. */
        offer_details: 'string',
      },
    },
  },
  migration() {},
} as const satisfies SchemaVersion

/*
 * Adds two nullable texts to `MyReward`, which new records may leave out, and takes everything
 * else from version 3.
 */
import type { SchemaVersion } from './schemaVersion'
import { schema as version3 } from './version3'

const { MyReward } = version3.types

export const schema = {
  schemaVersion: 4,
  types: {
    ...version3.types,
    MyReward: {
      ...MyReward,
      fields: { ...MyReward.fields, refCode: 'string?', couponCode: 'string?' },
    },
  },
  migration() {},
} as const satisfies SchemaVersion

/*
 * Extends version 6 with a nullable refresh time for malls, a type that keeps shop rewards as
 * text, and three bookmark types.
 */
import type { SchemaVersion } from './schemaVersion'
import { schema as version6 } from './version6'

const { Mall } = version6.types

/**
 * One declaration serves three types, so a change here alters them all. New records may leave the
 * list out: `objectId` alone is enough.
 */
const bookmarkOfMalls = {
  primaryKey: 'objectId',
  fields: { objectId: 'string', reserveInMallIdList: 'int[]' },
} as const

export const schema = {
  schemaVersion: 7,
  types: {
    ...version6.types,
    Mall: {
      ...Mall,
      fields: { ...Mall.fields, diningRewardLastRefreshTime: 'date?' },
    },
    /** The shop rewards of one mall as received. */
    ShopReward: {
      primaryKey: 'id',
      fields: {
        /** The mall's id. */
        id: 'int',
        /** JSON text. */
        data: 'string',
        isDeleted: { kind: 'bool?', default: false },
      },
    },
    BookmarkedPointCashReward: bookmarkOfMalls,
    BookmarkedFlashDeal: bookmarkOfMalls,
    BookmarkedBrand: bookmarkOfMalls,
  },
  migration() {},
} as const satisfies SchemaVersion

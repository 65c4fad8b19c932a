/*
 * Merges four groups of record types into the first schema, which the later versions extend step
 * by step.
 */
import { mallTypes } from './mallTypes'
import { memberTypes } from './memberTypes'
import { offerTypes } from './offerTypes'
import type { SchemaVersion } from './schemaVersion'
import { shopTypes } from './shopTypes'

export const schema = {
  schemaVersion: 1,
  types: { ...mallTypes, ...shopTypes, ...offerTypes, ...memberTypes },
  migration() {},
} as const satisfies SchemaVersion

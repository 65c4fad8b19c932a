import type { SchemaVersion } from './schemaVersion'
import { schema as version1 } from './version1'
import { schema as version2 } from './version2'
import { schema as version3 } from './version3'
import { schema as version4 } from './version4'
import { schema as version5 } from './version5'
import { schema as version6 } from './version6'
import { schema as version7 } from './version7'
import { schema as version8 } from './version8'

const schemas: readonly SchemaVersion[] = [
  version1,
  version2,
  version3,
  version4,
  version5,
  version6,
  version7,
  version8,
]

/** Oldest first. Never edit or remove a released one: add the next version here, and make `current` return it. */
export const schemaVersions = { schemas, current: () => version8 }

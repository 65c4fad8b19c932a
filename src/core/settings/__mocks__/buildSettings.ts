import { readSettings } from '../../../../scripts/settings'

/** All tests run with the default settings. */
export const buildSettings = readSettings({})

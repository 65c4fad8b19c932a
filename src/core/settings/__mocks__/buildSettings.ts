import { readSettings } from '../../../../scripts/settings'

/** The settings' defaults, which all tests have. */
export const buildSettings = readSettings({})

import { readSettings } from '../../../scripts/settings'

/** In tests, the settings' defaults: `jest.mock('@/core/buildSettings')`. */
export const buildSettings = readSettings({})

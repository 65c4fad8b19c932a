import { readSettings } from '../../../../scripts/settings'

const standIn = 'https://stand-in.example'

/** All tests run with the default settings. */
export const buildSettings = Object.fromEntries(
  Object.entries(readSettings({})).map(([name, value]) => [
    name,
    value.replaceAll('{backend}', standIn),
  ]),
)

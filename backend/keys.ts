import { readSettings } from '../scripts/settings'

const settings = readSettings(process.env)

/**
 * The key or password of a service. It is read from the app's build settings, so that an app with other keys
 * can use the stand-in, too.
 */
export function keyOf(name: string): string {
  const key = settings[name]
  // With an empty key, everybody would have access.
  if (!key) throw new Error(`The setting ${name} is empty.`)
  return key
}

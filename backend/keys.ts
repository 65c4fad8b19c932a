import { readSettings } from '../scripts/settings'

const settings = readSettings(process.env)

/**
 * The key or password that a service asks for: the app's own build setting, so that an app built with
 * other keys finds a stand-in that knows them.
 */
export function keyOf(name: string): string {
  const key = settings[name]
  // A blank key would let everybody in.
  if (!key) throw new Error(`The setting ${name} is empty.`)
  return key
}

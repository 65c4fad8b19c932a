import { existsSync, readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'

/** What an Expo module has: its members by name, and the props and events of its view. */
type NativeSource = { members: Set<string>; props: string[]; events: string[] }

const packages = join(__dirname, '../node_modules')

const namesIn = (text: string, pattern: RegExp) =>
  [...text.matchAll(pattern)].flatMap(([, ...names]) => names.filter(Boolean))

/** The Swift or Kotlin files of Expo's packages for a platform. */
function* readFiles(platform: string) {
  for (const name of readdirSync(packages).filter(folder => /^expo(-|$)/.test(folder))) {
    const folder = join(packages, name, platform)
    if (!existsSync(folder)) continue
    for (const file of readdirSync(folder, { recursive: true, encoding: 'utf8' })) {
      if (/\.(kt|swift)$/.test(file) && !/test/i.test(file))
        yield readFileSync(join(folder, file), 'utf8')
    }
  }
}

/** Finds out from the packages' native sources which Expo modules a platform has. */
export function readNativeSources(platform: string): Map<string, NativeSource> {
  const found = new Map<string, NativeSource>()
  for (const text of readFiles(platform)) {
    // A file may hold several modules, each of which begins with its name.
    for (const part of text.split(/\bName\((?=")/).slice(1)) {
      // Classes are named by their type instead of a text.
      const members = namesIn(part, /"(\w+)"|\b(\w+)(?:::class|\.self)/g)
      found.set(members[0] ?? '', {
        members: new Set(members),
        props: namesIn(part, /Prop(?:<.*>)?\("(\w+)"/g),
        events: namesIn(text, /"(on[A-Z]\w*)"/g),
      })
    }
  }
  return found
}

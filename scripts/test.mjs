// Everything that has to hold: types, lint, format, unit and component tests, and the journeys.
import { requireBrowser } from './browser.mjs'
import { buildForBrowser, installPackages, run } from './workshop.mjs'

await installPackages()
const browser = await requireBrowser()

const steps = [
  ['Types', () => run('tsc', ['--noEmit'])],
  ['Lint', () => run('eslint', ['.', '--max-warnings', '0'])],
  ['Format', () => run('prettier', ['--check', '--log-level', 'warn', '.'])],
  ['Unit and component tests', () => run('jest', [])],
  [
    'Journeys on both phones',
    async () => {
      const phones = ['android', 'ios'].map(name => run('tsx', ['phone/run.ts', name]))
      return Math.max(...(await Promise.all(phones)))
    },
  ],
  [
    'Journeys in the browser',
    async () => {
      await buildForBrowser()
      return run('playwright', ['test'], { env: { ...process.env, CHROME_PATH: browser } })
    },
  ],
]

const failed = []
for (const [name, step] of steps) {
  console.log(`\n— ${name}`)
  if ((await step()) !== 0) failed.push(name)
}
if (failed.length > 0) {
  console.error(`\nFailed: ${failed.join(', ')}`)
  process.exit(1)
}
console.log('\nAll of it holds.')

// The measurements, each printed as a ratio to something that is measured in the same run.
import { join } from 'node:path'
import { requireBrowser } from './browser.mjs'
import { compressFiles } from './compress.mjs'
import { buildForBrowser, installPackages, root, run, stop } from './workshop.mjs'

await installPackages()
const browser = await requireBrowser()
await buildForBrowser()

const emptyApp = { cwd: join(root, 'bench/emptyApp') }
const options = ['--platform', 'web', '--output-dir', '../../dist/empty']
if ((await run('expo', ['export', ...options], emptyApp)) !== 0)
  stop('The empty app was not built.')

// A slow line counts every byte, and a host sends few of them.
for (const build of ['web', 'empty']) await compressFiles(join(root, 'dist', build))

const environment = { ...process.env, CHROME_PATH: browser }
process.exit(await run('tsx', ['bench/main.ts'], { env: environment }))

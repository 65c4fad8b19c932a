// Serves the browser's release build and the back ends at one address.
import { endTogether, installPackages, requireFreePort, run, start } from './workshop.mjs'

const port = process.env.PREVIEW_PORT || '8100'

installPackages()
await requireFreePort(port, 'PREVIEW_PORT')
if ((await run('tsx', ['scripts/build.mjs', 'web'])) !== 0) process.exit(1)

const environment = { ...process.env, BACKEND_PORT: port, WEB_FOLDER: 'dist/web' }
endTogether([start('tsx', ['backend/main.ts'], { env: environment })])

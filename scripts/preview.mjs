// Serves the browser's release build and the back ends at one address.
import { compressFiles } from './compress.mjs'
import {
  buildForBrowser,
  endTogether,
  installPackages,
  requireFreePort,
  start,
} from './workshop.mjs'

const port = process.env.PREVIEW_PORT || '8100'

installPackages()
await requireFreePort(port, 'PREVIEW_PORT')
await buildForBrowser()
await compressFiles('dist/web')

const environment = { ...process.env, BACKEND_PORT: port, WEB_FOLDER: 'dist/web' }
endTogether([start('tsx', ['backend/main.ts'], { env: environment })])

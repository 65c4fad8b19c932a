// Makes the browser's build for the journeys and measurements. It has a folder of its own, as the one in dist/web
// may be for members.
import './defaultSettings.js'
import { run } from './workshop.mjs'

process.exit(await run('expo', ['export', '--platform', 'web', '--output-dir', 'dist/test']))

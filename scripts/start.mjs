// Starts the app and its back ends on this machine, for developers.
import { endTogether, installPackages, requireFreePort, start } from './workshop.mjs'

const appPort = process.env.APP_PORT || '8081'
const backendPort = process.env.BACKEND_PORT || '8090'

installPackages()
await requireFreePort(appPort, 'APP_PORT')
await requireFreePort(backendPort, 'BACKEND_PORT')

// Expo's QR code and its "open Android" are for Expo Go, which can't run this app, unless told otherwise.
const environment = { ...process.env, BACKEND_PORT: backendPort, EXPO_NO_QR_CODE: '1' }
const ownBuild = ['--dev-client', '--scheme=']
console.log(`
  The app:       http://localhost:${appPort}
  The back ends: http://localhost:${backendPort}
`)
endTogether([
  start('tsx', ['backend/main.ts'], { env: environment }),
  start('expo', ['start', '--port', appPort, ...ownBuild], { env: environment }),
])

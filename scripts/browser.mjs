// Finds the browser for the journeys, or installs one if possible.
import { accessSync, constants, existsSync } from 'node:fs'
import { delimiter, join } from 'node:path'
import { run, stop } from './workshop.mjs'

const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome']
const usualPlaces = [
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  '/Applications/Chromium.app/Contents/MacOS/Chromium',
  'C:\\Program Files\\Google\\Chrome\\Application\\chrome.exe',
]

function isProgram(path) {
  try {
    accessSync(path, constants.X_OK)
    return true
  } catch {
    return false
  }
}

function findBrowser() {
  const folders = (process.env.PATH ?? '').split(delimiter).filter(Boolean)
  const paths = names.flatMap(name => folders.map(folder => join(folder, name)))
  return [...paths, ...usualPlaces].find(isProgram)
}

/** The path of a Chromium or Chrome. */
export async function requireBrowser() {
  const { CHROME_PATH } = process.env
  if (CHROME_PATH) {
    if (isProgram(CHROME_PATH)) return CHROME_PATH
    stop(`CHROME_PATH names no program: ${CHROME_PATH}`)
  }
  const found = findBrowser()
  if (found) return found

  const canInstall = existsSync('/usr/bin/apt-get') && process.getuid?.() === 0
  if (canInstall) {
    console.log('Installing Chromium for the journeys…')
    const quiet = { stdio: ['ignore', 'ignore', 'inherit'] }
    await run('apt-get', ['update'], quiet)
    await run('apt-get', ['install', '-y', '--no-install-recommends', 'chromium'], quiet)
  }
  return (
    findBrowser() ??
    stop(
      'The journeys need Chromium or Chrome, and none was found. Install one (on Debian and Ubuntu: ' +
        '"sudo apt-get install chromium"), or set CHROME_PATH to the program.',
    )
  )
}

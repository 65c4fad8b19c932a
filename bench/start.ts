import { spawn } from 'node:child_process'
import { mkdtempSync, readFileSync } from 'node:fs'
import { rm } from 'node:fs/promises'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { createBackend } from '../backend/server'
import { median, report } from './results'

// Metro's types would turn every value of process.env into `any`.
const environment: Record<string, string | undefined> = process.env

const isWindows = process.platform === 'win32'

const ROUNDS = 15
/** The same build gets 1.2 to 1.6, by chance and by machine. */
const LIMIT = 1.7

/** Excludes the splash video from the measurement: it is not loaded, and ends at once. */
export function leaveVideosOut() {
  Object.defineProperty(HTMLMediaElement.prototype, 'src', { set() {} })
  HTMLMediaElement.prototype.play = function () {
    queueMicrotask(() => this.dispatchEvent(new Event('ended')))
    return Promise.resolve()
  }
}

/**
 * Presses the first box after each change of the page, until a press ticks it. Returns the time since the
 * page was opened. This is a text because it runs in the page.
 */
export const pressUntilTicked = `new Promise(resolve => {
  const press = async () => {
    const box = document.querySelector('[role="checkbox"]')
    box?.click()
    // React ticks it just after the event.
    await null
    if (box?.ariaChecked !== 'true') return
    changes.disconnect()
    resolve(performance.now())
  }
  const changes = new MutationObserver(press)
  changes.observe(document, { childList: true, subtree: true })
  press()
})`

/** Serves a build whose page presses its first box itself, and reports the times. */
async function serve(webFolder: string) {
  let tell: (time: number) => void = () => {}
  const script = `(${String(leaveVideosOut)})(); ${pressUntilTicked}.then(time => fetch('/first-tap?time=' + time))`
  const html = readFileSync(join(webFolder, 'index.html'), 'utf8')
  const page = html.replace('<head>', () => `<head><script>${script}</script>`)
  const server = await createBackend({ webFolder })
  server.get('/opened', (_request, reply) => reply.type('text/html').send(page))
  server.get<{ Querystring: { time: string } }>('/first-tap', ({ query }) =>
    tell(Number(query.time)),
  )
  return {
    address: `${await server.listen({ port: 0, host: '127.0.0.1' })}/opened`,
    nextTap: () => new Promise<number>(resolve => (tell = resolve)),
    close: () => server.close(),
  }
}

type Served = Awaited<ReturnType<typeof serve>>

/**
 * Opens the page in a new browser. No tools are connected, because they inspect every request, which takes
 * longer than the request itself.
 */
async function measure({ address, nextTap }: Served, profiles: string): Promise<number> {
  const profile = mkdtempSync(join(profiles, 'profile-'))
  const options = [
    '--headless',
    '--disable-gpu',
    '--no-first-run',
    '--disable-background-networking',
  ]
  // As root, Chromium does not run with its sandbox.
  const forRoot = process.getuid?.() === 0 ? ['--no-sandbox'] : []
  const time = nextTap()
  const browser = spawn(
    environment.CHROME_PATH ?? 'chromium',
    [...options, ...forRoot, '--window-size=390,844', `--user-data-dir=${profile}`, address],
    { stdio: 'ignore', detached: !isWindows },
  )
  const closed = new Promise(resolve => browser.once('exit', resolve))
  const result = await time
  // The command may be a script, as on Debian, whose end would leave the browser itself running.
  process.kill(isWindows ? browser.pid! : -browser.pid!)
  await closed
  return result
}

/**
 * Compares the time until the first screen reacts to a tap with that of an empty app with the same navigation
 * libraries. Both are release builds for the browser.
 */
export async function benchStart(folders: { app: string; emptyApp: string }): Promise<void> {
  const app = await serve(folders.app)
  const emptyApp = await serve(folders.emptyApp)
  const profiles = mkdtempSync(join(tmpdir(), 'bench-start-'))
  const times = { app: [] as number[], emptyApp: [] as number[] }
  // The first round only warms up the servers. The apps take turns, so that a busy moment affects both.
  for (let round = 0; round <= ROUNDS; round++) {
    const time = await measure(app, profiles)
    const emptyTime = await measure(emptyApp, profiles)
    if (round === 0) continue
    times.app.push(time)
    times.emptyApp.push(emptyTime)
  }
  await app.close()
  await emptyApp.close()
  // Processes of the last browser may still be writing.
  await rm(profiles, { recursive: true, force: true, maxRetries: 20 })

  const ratio = median(times.app) / median(times.emptyApp)
  report(
    `start: ${ratio.toFixed(2)} times as long as an empty app until the first tap ` +
      `(${Math.round(median(times.app))} ms to ${Math.round(median(times.emptyApp))} ms, ` +
      `at most ${LIMIT})`,
    ratio <= LIMIT,
  )
}

// An endless loop in the app would also block this tool, since both share a thread. So another thread ends
// the run and reports where the app was.
import { writeSync } from 'node:fs'
import { Session } from 'node:inspector'
import { isMainThread, parentPort, Worker } from 'node:worker_threads'

/** The app's longest task is to load its code, which takes seconds on a busy machine. */
const LIMIT_MS = 60_000

/** Returns a function to call at the start of each step. An app in a loop could not report it later. */
export function startWatchdog(): (place: string) => void {
  // A new thread cannot load TypeScript without this.
  const code = `require('tsx/cjs'); require(${JSON.stringify(__filename)})`
  const worker = new Worker(code, { eval: true })
  let last = ''
  setInterval(() => worker.postMessage(last), 1000)
  return place => {
    last = place
    worker.postMessage(place)
  }
}

function end(place: string) {
  const finish = (reason: string) => {
    writeSync(1, `✗ ${place}: the app is in an endless loop${reason}\n`)
    process.kill(process.pid, 'SIGKILL')
  }
  const session = new Session()
  session.connectToMainThread()
  session.on('Debugger.paused', ({ params }) => {
    const names = params.callFrames.map(({ functionName }) => functionName).filter(Boolean)
    finish(`, in ${names.slice(0, 8).join(' < ')}`)
  })
  session.post('Debugger.enable')
  session.post('Debugger.pause')
  // The debugger can only pause JavaScript. If native code is looping, no position comes.
  setTimeout(finish, 5000, '')
}

if (!isMainThread) {
  let timer: NodeJS.Timeout
  parentPort?.on('message', (place: string) => {
    clearTimeout(timer)
    timer = setTimeout(end, LIMIT_MS, place)
  })
}

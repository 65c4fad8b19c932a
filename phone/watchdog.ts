// An endless loop in the app holds up this tool as well, since both share a thread. Another thread ends
// the run then, and tells where it stood.
import { writeSync } from 'node:fs'
import { Session } from 'node:inspector'
import { isMainThread, parentPort, Worker } from 'node:worker_threads'

/** The longest that the app takes at a time is for loading its code: seconds, on a busy machine. */
const LIMIT_MS = 60_000

/** Wants to hear of each step at once: one that loops tells no more. */
export function startWatchdog(): (place: string) => void {
  // A thread does not know TypeScript by itself.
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
  // What is no JavaScript cannot be asked where it stands.
  setTimeout(finish, 5000, '')
}

if (!isMainThread) {
  let timer: NodeJS.Timeout
  parentPort?.on('message', (place: string) => {
    clearTimeout(timer)
    timer = setTimeout(end, LIMIT_MS, place)
  })
}

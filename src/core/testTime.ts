import { AsyncLocalStorage } from 'node:async_hooks'

/** One browser tab, or one start of the phone's app. After its end, none of its work goes on. */
export type Run = { name: string; isAlive: boolean; asleepUntil?: number }

const runs = new AsyncLocalStorage<Run | undefined>()

type Moment = { at: number; order: number; run?: Run; work: () => void }

/** The platform's own functions, as the test environment may replace them. */
const nextTurn = (globalThis as { setImmediate: (work: () => void) => unknown }).setImmediate
const realTimers = { setTimeout, clearTimeout, now: Date.now }

const comesFirst = (one: Moment, other: Moment) =>
  one.at < other.at || (one.at === other.at && one.order < other.order)

/** For tests: days pass in no time, and things always happen in the same order. */
export function createTestTime(start = Date.UTC(2026, 11, 26)) {
  let moments: Moment[] = []
  let now = start
  let count = 0

  function at(delay: number, work: () => void, run = runs.getStore()) {
    const begin = Math.max(now, run?.asleepUntil ?? 0)
    const moment = { at: begin + Math.max(0, delay), order: count++, run, work }
    moments.push(moment)
    return moment
  }
  return {
    now: () => now,
    at,
    /** Resolves later, or never if its app has ended by then. */
    pass: (delay: number) => new Promise<void>(resolve => void at(delay, resolve)),
    run: () => runs.getStore(),
    /** The phone sleeps: until it wakes up, nothing of this app goes on. */
    sleep(run: Run, duration: number) {
      run.asleepUntil = now + duration
      for (const moment of moments) if (moment.run === run) moment.at += duration
    },
    /** Starts work that belongs to an app, or to the world outside if there is none. */
    inside: <Result>(run: Run | undefined, work: () => Result) => runs.run(run, work),
    /** Replaces the clock and its timers until the end. */
    async play(isOver: () => boolean) {
      Object.assign(globalThis, {
        setTimeout: (work: () => void, delay = 0) => at(delay, work),
        clearTimeout: (moment?: Moment) => (moments = moments.filter(one => one !== moment)),
      })
      Date.now = () => now
      try {
        for (let turns = 0; ; turns++) {
          await new Promise<void>(resolve => void nextTurn(resolve))
          if (isOver()) return
          if (moments.length === 0 || turns > 20_000) throw new Error('Nothing happens any more')
          const next = moments.reduce((first, one) => (comesFirst(one, first) ? one : first))
          moments = moments.filter(one => one !== next)
          now = next.at
          if (!next.run || next.run.isAlive) runs.run(next.run, next.work)
        }
      } finally {
        const { now: realNow, ...timers } = realTimers
        Object.assign(globalThis, timers)
        Date.now = realNow
      }
    },
  }
}
export type TestTime = ReturnType<typeof createTestTime>

/** Random numbers, always the same for the same seed. */
export function createChance(seed: number) {
  let state = seed * 2654435761 + 1
  const next = () => {
    state = (state + 0x6d2b79f5) | 0
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state)
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 4294967296
  }
  return {
    is: (share: number) => next() < share,
    between: (least: number, most: number) => Math.round(least + next() * (most - least)),
    /** One of the values; the number beside each is its weight. */
    pick<const Value extends string | number>(...weights: [number, Value][]): Value {
      let left = next() * weights.reduce((sum, [weight]) => sum + weight, 0)
      return weights.find(([weight]) => (left -= weight) < 0)![1]
    },
  }
}

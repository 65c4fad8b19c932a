import { useIsFocused } from '@react-navigation/native'
import { useSyncExternalStore } from 'react'

type Phase = 'awaited' | 'playing' | 'over'

/** Until the app starts there is no splash video, nor is there one in tests. */
let phase: Phase = 'over'
let waiting: (() => void)[] = []
const listeners = new Set<() => void>()

function enter(next: Phase) {
  phase = next
  listeners.forEach(listener => listener())
}

/** The splash video lies over everything, and once it plays the home page is built under it. */
export const splash = {
  await: () => enter('awaited'),
  play() {
    if (phase === 'awaited') enter('playing')
  },
  end() {
    if (phase === 'over') return
    enter('over')
    const due = waiting
    waiting = []
    due.forEach(open => open())
  },
  getPhase: () => phase,
  subscribe(listener: () => void) {
    listeners.add(listener)
    return () => void listeners.delete(listener)
  },
}

/** For what opens by itself, an alert for one: it would cover the splash video or close it. */
export function afterSplash(open: () => void) {
  if (phase === 'over') open()
  else waiting.push(open)
}

export const useSplashPhase = () => useSyncExternalStore(splash.subscribe, splash.getPhase)

/**
 * Whether the screen is in front or, under the splash video, about to be: then it loads what it shows.
 * What it reports, and what opens over it, waits until it is seen.
 */
export function useMayLoad(): boolean {
  const isFocused = useIsFocused()
  return useSplashPhase() !== 'over' || isFocused
}

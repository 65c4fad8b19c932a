/**
 * Hands events to its listeners. Events that come before the first listener wait for it, and `start`
 * is called before each subscription, for a source that begins when somebody listens.
 */
export function createChannel<Event>(start: () => void = () => {}) {
  const listeners = new Set<(event: Event) => void>()
  let waiting: Event[] = []

  return {
    send(event: Event): void {
      if (listeners.size === 0) waiting.push(event)
      else listeners.forEach(listener => listener(event))
    },
    /** Answers how to stop listening. */
    subscribe(listener: (event: Event) => void): () => void {
      start()
      listeners.add(listener)
      const due = waiting
      waiting = []
      due.forEach(event => listener(event))
      return () => void listeners.delete(listener)
    },
  }
}

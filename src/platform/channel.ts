/** Events before the first listener wait for it. `start` is called before each subscription. */
export function createChannel<Event>(start: () => void = () => {}) {
  const listeners = new Set<(event: Event) => void>()
  let waiting: Event[] = []

  return {
    send(event: Event): void {
      if (listeners.size === 0) waiting.push(event)
      else listeners.forEach(listener => listener(event))
    },
    /** Returns a function that ends the subscription. */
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

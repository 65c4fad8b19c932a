import { useState } from 'react'

/** State that belongs to an object, such as a loaded record. It is reset when the object changes. */
export function useFreshState<State>(
  owner: unknown,
  begin: () => State,
): [state: State, setState: (state: State) => void] {
  const [held, setHeld] = useState(() => ({ owner, state: begin() }))
  const state = held.owner === owner ? held.state : begin()
  return [state, changed => setHeld({ owner, state: changed })]
}

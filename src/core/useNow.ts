import { useState } from 'react'
import { useInterval } from './useInterval'

/** What `find` tells now. The component is rendered again when time alone changes it, as something begins or ends. */
export function useNow<Value>(find: () => Value): Value {
  const [, setFound] = useState(find)
  useInterval(() => setFound(find), 1000)
  return find()
}

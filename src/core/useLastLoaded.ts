import { useState } from 'react'

/** Keeps the last value while a newer one is being loaded. */
export function useLastLoaded<Value>(value: Value, isLoading: boolean): Value {
  const [last, setLast] = useState(value)
  if (!isLoading && value !== last) setLast(value)
  return isLoading ? last : value
}

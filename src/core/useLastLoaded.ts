import { useState } from 'react'

/** What was there last, for as long as something newer is on its way. */
export function useLastLoaded<Value>(value: Value, isLoading: boolean): Value {
  const [last, setLast] = useState(value)
  if (!isLoading && value !== last) setLast(value)
  return isLoading ? last : value
}

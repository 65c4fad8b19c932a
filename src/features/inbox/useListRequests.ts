import type { UnknownAction } from '@reduxjs/toolkit'
import { useCallback, useRef, useState } from 'react'
import { answered } from '@/core/runWorkers'
import { useAppDispatch } from '@/core/state'
import type { Creator } from '@/core/workers'

type Family = { failed: Creator<UnknownAction> }

/** Keeps the state of one list's requests, as both lists and the counts share the fields of the slice. */
export function useListRequests() {
  const dispatch = useAppDispatch()
  const [isLoading, setIsLoading] = useState(true)
  const [hasFailed, setHasFailed] = useState(false)
  /** The last request for the list: the answers to older ones do not count. */
  const latest = useRef<UnknownAction>(undefined)

  const send = useCallback(
    async (request: UnknownAction, { failed }: Family) =>
      setHasFailed(failed.match(await answered(dispatch(request)))),
    [dispatch],
  )
  const load = useCallback(
    async (request: UnknownAction, { failed }: Family) => {
      latest.current = request
      setIsLoading(true)
      const answer = await answered(dispatch(request))
      if (latest.current !== request) return
      setHasFailed(failed.match(answer))
      setIsLoading(false)
    },
    [dispatch],
  )
  return { isLoading, hasFailed, load, send }
}

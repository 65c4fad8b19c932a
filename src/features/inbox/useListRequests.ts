import type { UnknownAction } from '@reduxjs/toolkit'
import { useCallback, useState } from 'react'
import { answered } from '@/core/runWorkers'
import { useAppDispatch } from '@/core/state'
import type { Creator } from '@/core/workers'

type Family = { failed: Creator<UnknownAction> }

/**
 * Sends the requests of one list, and keeps their state. The slice can't be used for that, as both lists and
 * the counts share its fields.
 */
export function useListRequests() {
  const dispatch = useAppDispatch()
  const [isLoading, setIsLoading] = useState(true)
  const [hasFailed, setHasFailed] = useState(false)

  const send = useCallback(
    async (request: UnknownAction, { failed }: Family) => {
      const answer = await answered(dispatch(request))
      // Where a newer request has overtaken this one, that one's answer counts.
      if (answer) setHasFailed(failed.match(answer))
      return answer !== undefined
    },
    [dispatch],
  )
  const load = useCallback(
    async (request: UnknownAction, family: Family) => {
      setIsLoading(true)
      if (await send(request, family)) setIsLoading(false)
    },
    [send],
  )
  return { isLoading, hasFailed, load, send }
}

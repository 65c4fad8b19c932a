import type { UnknownAction } from '@reduxjs/toolkit'
import { useEffect, useEffectEvent, useState } from 'react'
import { briefly } from '@/core/briefly'
import type { Records } from '@/core/database/records'
import { answered } from '@/core/runWorkers'
import { useAppDispatch } from '@/core/state'
import type { Creator } from '@/core/workers'
import type { bookingDetail } from '../state/bookingActions'
import type { queueDetail } from '../state/queueActions'
import type { FormShop } from './formShop'

type Question<Detail> = {
  request: typeof queueDetail.request | typeof bookingDetail.request
  loaded: Creator<UnknownAction & { payload: Detail }>
}

/**
 * What a restaurant says about its queue or its tables, and the size of the party, limited to what it
 * accepts. Kept here, because the slice holds the last answer for any restaurant.
 */
export function useRestaurantDetail<Detail extends { maxGuest: number }>(
  { request, loaded }: Question<Detail>,
  { mall_id, rId }: Records['Dining'],
  { phase_id, ticket_type }: FormShop,
) {
  const dispatch = useAppDispatch()
  const [detail, setDetail] = useState<Detail>()
  const [isLoading, setIsLoading] = useState(true)
  const [isOpening, setIsOpening] = useState(true)
  const [hasFailed, setHasFailed] = useState(false)
  const [quantity, setQuantity] = useState(2)

  function load() {
    const asked = dispatch(request(mall_id, phase_id, ticket_type, rId))
    return answered(asked).then(answer => {
      const found = answer && loaded.match(answer) ? answer.payload : undefined
      setIsLoading(false)
      setHasFailed(!found)
      if (!found) return
      setDetail(found)
      const { maxGuest } = found
      if (maxGuest > 0) setQuantity(chosen => Math.min(chosen, maxGuest))
    })
  }
  const loadFirst = useEffectEvent(load)
  useEffect(() => void briefly(loadFirst()).then(() => setIsOpening(false)), [])

  function reload() {
    setIsLoading(true)
    void load()
  }
  return {
    detail,
    isLoading,
    /** For a form that can be used without the detail: it waits for the first answer, but not for long. */
    isOpening,
    hasFailed,
    reload,
    refresh: () => void load(),
    quantity,
    setQuantity,
  }
}

import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { answered } from '@/core/runWorkers'
import { useAppDispatch } from '@/core/state'
import { useRefreshEvent } from '../refreshEvents'
import { diningDirectory, shoppingDirectory } from '../state/listActions'
import { pickupList } from '../state/recordActions'

/**
 * Loads the restaurants of a mall from which meals can be picked up, and the shops that tell more of
 * them. Answers whether they are still on their way.
 */
export function usePickupLoad(selectedMall: number, needsShops: boolean) {
  const dispatch = useAppDispatch()
  const [isLoading, setIsLoading] = useState(true)
  const [askedMall, setAskedMall] = useState(selectedMall)
  if (askedMall !== selectedMall) {
    setAskedMall(selectedMall)
    setIsLoading(true)
  }

  const latest = useRef(0)
  async function load() {
    const run = ++latest.current
    const shops = needsShops ? [diningDirectory.request, shoppingDirectory.request] : []
    const requests = [...shops, pickupList.request].map(request => dispatch(request(selectedMall)))
    await Promise.all(requests.map(answered))
    if (run === latest.current) setIsLoading(false)
  }
  const start = useEffectEvent(() => void load())
  useEffect(() => start(), [selectedMall])
  useRefreshEvent('FoodOrderRefreshEvent', () => {
    setIsLoading(true)
    void load()
  })
  return isLoading
}

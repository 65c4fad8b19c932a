import type { UnknownAction } from '@reduxjs/toolkit'
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { briefly } from '@/core/briefly'
import { answered } from '@/core/runWorkers'
import { useAppDispatch } from '@/core/state'
import { useRefreshEvent } from '../refreshEvents'
import { actionCreators } from '../state/diningActions'
import { pickupList } from '../state/recordActions'

/** Also loads the mall's shops, which contain more data on the restaurants. */
export function usePickupLoad(selectedMall: number, needsShops: boolean) {
  const dispatch = useAppDispatch()
  const [isLoading, setIsLoading] = useState(true)
  const [hasFailed, setHasFailed] = useState(false)
  const [askedMall, setAskedMall] = useState(selectedMall)
  if (askedMall !== selectedMall) {
    setAskedMall(selectedMall)
    setIsLoading(true)
  }

  const latest = useRef(0)
  async function load() {
    const run = ++latest.current
    const ask = (request: (mallId: number) => UnknownAction) =>
      answered(dispatch(request(selectedMall)))
    const restaurants = ask(actionCreators.fetchPickupList)
    const shops = needsShops
      ? [ask(actionCreators.fetchDirectoryList), ask(actionCreators.fetchDirectoryShopping)]
      : []
    await briefly(Promise.all(shops))
    const answer = await restaurants
    if (run !== latest.current) return
    setIsLoading(false)
    setHasFailed(!pickupList.loaded.match(answer))
  }
  const start = useEffectEvent(() => void load())
  useEffect(() => start(), [selectedMall])
  function reload() {
    setIsLoading(true)
    void load()
  }
  useRefreshEvent('FoodOrderRefreshEvent', reload)
  return { isLoading, hasFailed, reload }
}

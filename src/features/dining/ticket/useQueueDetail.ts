import { useEffect, useEffectEvent, useState } from 'react'
import type { Records } from '@/core/database/records'
import { answered } from '@/core/runWorkers'
import { useAppDispatch } from '@/core/state'
import { useInterval } from '@/core/useInterval'
import type { FormShop } from '../forms/formShop'
import type { QueueDetail } from '../partner/partnerReplies'
import { queueDetail } from '../state/queueActions'

const REFRESH_INTERVAL_IN_SECOND = 60

/**
 * What a restaurant says of its queue, brought up to date every minute. The slice holds what any form
 * has asked for last, maybe one for another restaurant in another tab, so this goes by its own answers.
 */
export function useQueueDetail(
  restaurant: Records['Dining'],
  shop: FormShop,
  onLoaded: (detail: QueueDetail) => void,
) {
  const dispatch = useAppDispatch()
  const [detail, setDetail] = useState<QueueDetail>()
  const [hasFailed, setHasFailed] = useState(false)

  function load() {
    const { mall_id, rId } = restaurant
    const request = queueDetail.request(mall_id, shop.phase_id, shop.ticket_type, rId)
    void answered(dispatch(request)).then(answer => {
      const isLoaded = queueDetail.loaded.match(answer)
      setHasFailed(!isLoaded)
      if (!isLoaded) return
      setDetail(answer.payload)
      onLoaded(answer.payload)
    })
  }
  const loadFirst = useEffectEvent(load)
  useEffect(() => loadFirst(), [])
  useInterval(load, REFRESH_INTERVAL_IN_SECOND * 1000)

  return {
    detail,
    /** Numbers that are out of date would mislead; the rest of the last detail still holds. */
    groups: hasFailed ? [] : (detail?.ticket ?? []),
  }
}

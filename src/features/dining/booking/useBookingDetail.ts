import { useEffect, useEffectEvent, useState } from 'react'
import type { Records } from '@/core/database/records'
import { answered } from '@/core/runWorkers'
import { useAppDispatch } from '@/core/state'
import type { FormShop } from '../forms/formShop'
import type { BookingDetail } from '../partner/partnerReplies'
import { bookingDetail } from '../state/bookingActions'

/** What a restaurant says of its tables. The slice may hold what it says of another one's. */
export function useBookingDetail(
  { mall_id, rId }: Records['Dining'],
  { phase_id, ticket_type }: FormShop,
  onLoaded: (detail: BookingDetail) => void,
) {
  const dispatch = useAppDispatch()
  const [detail, setDetail] = useState<BookingDetail>()

  function loadDetail() {
    const request = bookingDetail.request(mall_id, phase_id, ticket_type, rId)
    void answered(dispatch(request)).then(answer => {
      if (!bookingDetail.loaded.match(answer)) return
      setDetail(answer.payload)
      onLoaded(answer.payload)
    })
  }
  const loadFirst = useEffectEvent(loadDetail)
  useEffect(() => loadFirst(), [])

  return { detail, loadDetail }
}

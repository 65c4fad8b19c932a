import { useIsFocused } from '@react-navigation/native'
import { useEffect, useEffectEvent } from 'react'
import type { RedeemForm } from '@/features/payment/redeemForm'
import { cardSelectionReports } from './cardSelectionReports'

/** Reports the page if it is for a reward. `onVisit` is called whenever the page becomes visible. */
export function useVisits(form: RedeemForm | undefined, gift: 'GG' | 'G', onVisit: () => void) {
  const reportView = useEffectEvent(() => cardSelectionReports.view(form, gift))
  useEffect(() => reportView(), [])

  const isFocused = useIsFocused()
  const begin = useEffectEvent(() => {
    cardSelectionReports.visit(form)
    onVisit()
  })
  useEffect(() => {
    if (isFocused) begin()
  }, [isFocused])
}

import { useIsFocused } from '@react-navigation/native'
import { useEffect, useEffectEvent, useRef } from 'react'

/** Reports a change of the mall as soon as the list is visible. */
export function useMallReport(mallId: number, report: (mallId: number) => void) {
  const isInFront = useIsFocused()
  const reported = useRef(mallId)
  const tell = useEffectEvent(report)
  useEffect(() => {
    if (!isInFront || reported.current === mallId) return
    reported.current = mallId
    tell(mallId)
  }, [isInFront, mallId])
}

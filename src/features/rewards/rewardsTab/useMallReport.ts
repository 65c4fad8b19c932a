import { useIsFocused } from '@react-navigation/native'
import { useEffect, useEffectEvent, useRef } from 'react'

/** Reports that a list shows another mall than before, once that can be seen. */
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

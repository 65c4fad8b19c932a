import { useEffect, useState } from 'react'
import { useAppSelector } from '@/core/state'
import { LoadingOverlay } from '@/ui/overlays/LoadingOverlay'
import { createLinkReceiver } from './deeplink/linkReceiver'

/** It imports from every feature, so it is not loaded at the start. */
const loadHostTable = () => import('./deeplink/hostTable')

export function Deeplink() {
  const [isCovered, setIsCovered] = useState(false)
  const [receiver] = useState(() => createLinkReceiver(setIsCovered, loadHostTable))
  const isGateOpen = useAppSelector(state => state.common.shouldHandleDeeplink)

  useEffect(() => receiver.listen(), [receiver])
  useEffect(() => {
    if (isGateOpen) receiver.openGate()
  }, [isGateOpen, receiver])

  return <LoadingOverlay isVisible={isCovered} onBack={receiver.leave} />
}

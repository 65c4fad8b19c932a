import { useEffect, useState } from 'react'
import { useAppSelector } from '@/core/state'
import { LoadingOverlay } from '@/ui/overlays/LoadingOverlay'
import { createLinkReceiver } from './deeplink/linkReceiver'

/** It reaches into every feature, which the start of the app need not wait for. */
const loadHostTable = () => import('./deeplink/hostTable')

/** Opens what links name. Of itself it shows nothing but that something is loading. */
export function Deeplink() {
  const [isCovered, setIsCovered] = useState(false)
  const [receiver] = useState(() => createLinkReceiver(setIsCovered, loadHostTable))
  const isGateOpen = useAppSelector(state => state.common.shouldHandleDeeplink)
  const memberProfile = useAppSelector(state => state.memberProfile.memberProfile)

  useEffect(() => receiver.listen(), [receiver])
  useEffect(() => {
    if (isGateOpen) receiver.openGate()
  }, [isGateOpen, receiver])
  useEffect(() => {
    if (memberProfile) receiver.memberProfileLoaded()
  }, [memberProfile, receiver])

  return <LoadingOverlay isVisible={isCovered} onBack={receiver.leave} />
}

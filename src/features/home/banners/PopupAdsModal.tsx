import { useState } from 'react'
import type { PopupAd } from '@/features/home/feed/popupAdsService'
import { PictureViewer } from '@/ui/zoom/PictureViewer'

type PopupAdsModalProps = {
  /** One of them shows, for as long as the piece lives. */
  popupAds: readonly PopupAd[]
  visible: boolean
  onPressCloseButton: () => void
}

/** An advertisement over the home page. */
export function PopupAdsModal({ popupAds, visible, onPressCloseButton }: PopupAdsModalProps) {
  const [ad] = useState(() => popupAds[Math.floor(Math.random() * popupAds.length)])
  if (!visible || !ad) return null
  return <PictureViewer picture={ad.image} label={ad.name} onClose={onPressCloseButton} />
}

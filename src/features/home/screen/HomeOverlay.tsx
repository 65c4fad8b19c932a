import { PopupAdsModal } from '@/features/home/banners/PopupAdsModal'
import { LoadingOverlay } from '@/ui/overlays/LoadingOverlay'
import { usePopupAds } from './usePopupAds'

/** What opens over the home page by itself. */
export function HomeOverlay() {
  const { isLoading, popupAds, close } = usePopupAds()
  if (popupAds.length === 0) return <LoadingOverlay isVisible={isLoading} />
  return <PopupAdsModal popupAds={popupAds} visible onPressCloseButton={close} />
}

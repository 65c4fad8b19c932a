import { PopupAdsModal } from '@/features/home/cards/PopupAdsModal'
import { LoadingOverlay } from '@/ui/overlays/LoadingOverlay'
import { usePopupAds } from './requests/usePopupAds'

/** What opens over the home page by itself. */
export function HomeOverlay() {
  const { isLoading, popupAds, isAdOpen, closeAd } = usePopupAds()
  return (
    <>
      <LoadingOverlay isVisible={isLoading} />
      {popupAds && popupAds.length > 0 && (
        <PopupAdsModal popupAds={popupAds} visible={isAdOpen} onPressCloseButton={closeAd} />
      )}
    </>
  )
}

import { PopupAdsModal } from '@/features/home/cards/PopupAdsModal'
import { LoadingOverlay } from '@/ui/overlays/LoadingOverlay'
import { usePopupAds } from './requests/usePopupAds'

/** Opens over the home page without a tap: a loading notice and an advertisement. */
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

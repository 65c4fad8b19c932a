import { getMallNameByMallId } from '@/core/database/mallName'
import type { LinkHandler } from '@/core/links/linkHandler'
import { NavigationService } from '@/core/navigation'
import { handleUpdateMallIdFromDeeplink } from '@/features/malls/picker/linkedMall'

function openEvCharger(path: string) {
  const title = getMallNameByMallId(handleUpdateMallIdFromDeeplink(path))
  NavigationService.open('EvChargerBrowser', { isEvChangerFromDeeplink: true, title })
}

export const parkingLinks: Record<string, LinkHandler> = {
  parking: () => NavigationService.open('Parking', { tabIndex: 1 }),
  autopay: () => NavigationService.open('Parking', { tabIndex: 2 }),
  evcharger: openEvCharger,
}

import { getMallNameByMallId } from '@/core/database/mallName'
import { i18n } from '@/core/language/i18n'
import { VIP_MALL_LANG_TAG } from '@/core/language/langTags'
import { vipMallListService } from './vipMallListService'

/** The name in the loyalty programme, or else the mall's own; without `isFull` cut off before an em dash. */
export function getVipMallNameByMall(mallId: number, isFull = false): string {
  const mall = vipMallListService.getVipMallList().find(entry => entry.mallId === mallId)
  const name = mall?.[VIP_MALL_LANG_TAG[i18n.locale]]
  if (!name) return getMallNameByMallId(mallId)
  return isFull ? name : name.split('—', 1)[0]!.trim()
}

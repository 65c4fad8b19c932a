import { useSyncExternalStore } from 'react'
import { useRecords } from '@/core/database/useRecords'
import { vipMallListService } from './vipMallListService'

/** A text that names malls. Their names may come after the card that shows it, and from two services. */
export function useMallText(describe: () => string): string {
  useSyncExternalStore(vipMallListService.subscribe, vipMallListService.getVipMallList)
  return useRecords(describe)
}

import { useSyncExternalStore } from 'react'
import { useRecords } from '@/core/database/useRecords'
import { vipMallListService } from './vipMallListService'

/**
 * A text with names of malls. These are loaded from two services, and may arrive after the first rendering.
 */
export function useMallText(describe: () => string): string {
  useSyncExternalStore(vipMallListService.subscribe, vipMallListService.getVipMallList)
  return useRecords(describe)
}

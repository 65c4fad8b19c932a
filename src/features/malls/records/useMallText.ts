import { useSyncExternalStore } from 'react'
import { useRecords } from '@/core/database/useRecords'
import { vipMallListService } from './vipMallListService'

/** The malls' names come from two services, and may arrive after the first rendering. */
export function useMallText(describe: () => string): string {
  useSyncExternalStore(vipMallListService.subscribe, vipMallListService.getVipMallList)
  return useRecords(describe)
}

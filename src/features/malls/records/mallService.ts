import { noCacheHeader } from '@/core/requests/headers'
import { type Patience, request } from '@/core/requests/request'
import { urls } from '@/core/requests/urls'
import { ALL_MALL } from '@/core/settings/constants'
import { getStorage } from '@/core/settings/storage'
import { storageKeys } from '@/core/settings/storageKeys'
import type { MallEntry } from './mallEntry'

/** `mall.json`, which describes every mall. */
export type MallFile = { mall: MallEntry[] }

/** The file of one mall. Each list is read by the feature that shows it. */
export type MallDataFile = { floorplan?: unknown; shop?: unknown; parking?: unknown }

/** Ids that stand for no single mall. */
const placeholderIds = [0, ALL_MALL, -1]

const getFile = <Content>(name: string, patience?: Patience): Promise<Content> => {
  const headers = {
    'Content-Type': 'application/json',
    'Cache-Control': noCacheHeader['Cache-Control'],
  }
  return request({ method: 'GET', url: `${urls.baseUrl}${name}`, headers }, patience)
}

export const mallService = {
  async getAllMalls(): Promise<MallFile> {
    return getFile('mall.json')
  },
  /** Answers with nothing for an id that stands for no single mall. */
  async getMallData(
    mallId: number | string,
    patience?: Patience,
  ): Promise<MallDataFile | undefined> {
    return placeholderIds.includes(Number(mallId)) ? undefined : getFile(`${mallId}.json`, patience)
  },
  /** The stored selection's JSON text, or null before the first one. */
  async initialLoad(): Promise<string | null> {
    return getStorage(storageKeys.CURRENT_MALL)
  },
}

import { request } from '@/core/requests/request'
import { urls } from '@/core/requests/urls'
import { buildSettings } from '@/core/settings/buildSettings'

/** A washroom, a room for babies or a counter, as it is just now. */
export type FacilityEntry = {
  toilet_type: string
  /** A code such as "G", or a number. */
  floor: string
  /** The shop beside it. */
  shop_number: string
  /** How long people wait before washrooms for women or men. */
  queuetime?: string
  /** Of a room with cubicles: true for one that is taken. */
  [cubicle: `cubicle_${number}`]: boolean | undefined
  /** Names the counter, or several that share a queue. */
  DeviceName?: string
  /** Before a counter; -1 while it is closed. */
  PeopleCount?: number | string
}

export type SuspensionEntry = {
  Type: string
  /** The `shop_number` of the facility. */
  Name: string
  /** 1 for one that is closed. */
  Status: number
}

export type FacilityStatusReply = {
  Result?: { data?: FacilityEntry[] }
  Status?: SuspensionEntry[]
}

export const SmartToiletService = {
  async getUserQueueRequest(groupId: number): Promise<FacilityStatusReply> {
    const query = `API_Key=${buildSettings.SMART_TOILET_KEY}&GroupID=${groupId}&Sum=False`
    return request({ method: 'GET', url: `${urls.smartToiletAPI}index?${query}` })
  },
}

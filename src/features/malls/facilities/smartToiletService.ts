import {
  flag,
  list,
  listOrNone,
  optional,
  or,
  shape,
  text,
  type ValueOf,
  wholeNumber,
} from '@/core/requests/readers'
import { request } from '@/core/requests/request'
import { urls } from '@/core/requests/urls'
import { buildSettings } from '@/core/settings/buildSettings'

/** Whether the cubicle is occupied. */
const cubicle = optional(flag)

const facility = shape({
  toilet_type: text,
  /** A code such as "G", or a number. */
  floor: or(text, ''),
  /** The neighbouring shop. */
  shop_number: or(text, ''),
  /** The waiting time for a women's or men's washroom. */
  queuetime: optional(text),
  cubicle_1: cubicle,
  cubicle_2: cubicle,
  cubicle_3: cubicle,
  cubicle_4: cubicle,
  cubicle_5: cubicle,
  cubicle_6: cubicle,
  cubicle_7: cubicle,
  /** The name of the counter, or of several counters with one queue. */
  DeviceName: optional(text),
  /** The number of people at a counter; -1 if it is closed. */
  PeopleCount: optional(wholeNumber),
})
/** The current state of a washroom, a baby room or a counter. */
export type FacilityEntry = ValueOf<typeof facility>

const suspension = shape({
  Type: text,
  /** The `shop_number` of the facility. */
  Name: text,
  /** 1 if it is closed. */
  Status: wholeNumber,
})
export type SuspensionEntry = ValueOf<typeof suspension>

export const facilityStatus = shape({
  Result: shape({ data: listOrNone(facility) }),
  Status: optional(list(suspension)),
})
export type FacilityStatusReply = ValueOf<typeof facilityStatus>

export const SmartToiletService = {
  async getUserQueueRequest(groupId: number): Promise<FacilityStatusReply> {
    const query = `API_Key=${buildSettings.SMART_TOILET_KEY}&GroupID=${groupId}&Sum=False`
    const url = `${urls.smartToiletAPI}index?${query}`
    return request({ method: 'GET', url }, facilityStatus)
  },
}

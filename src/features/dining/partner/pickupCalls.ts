import type { LongLanguageCode } from '@/core/language/languageCodes'
import { fileHeader, type HeaderSet } from '@/core/requests/headers'
import { request, type RequestOptions } from '@/core/requests/request'
import { urls } from '@/core/requests/urls'
import { buildSettings } from '@/core/settings/buildSettings'
import type {
  PickupOrder,
  PickupOrderDetail,
  PickupOrderStatus,
  PickupReply,
  PickupRestaurant,
} from './partnerReplies'

const keyHeader: HeaderSet = { 'x-api-key': buildSettings.PICKUP_API_KEY }

function post<Content>(
  path: string,
  data: object,
  headers: HeaderSet = { ...fileHeader, ...keyHeader },
  options?: RequestOptions & { resolveIfError?: false },
): Promise<PickupReply<Content>> {
  const url = `${urls.diningPickupBackendUrl}/${path}`
  return request({ method: 'POST', url, headers, data }, options)
}

/** The meals that members pick up: a part of `diningService`. */
export const pickupCalls = {
  async getPickupData(mallId: number): Promise<PickupRestaurant[]> {
    const url = `${urls.diningPickupUrl}/${mallId}_restlist.json`
    return request({ method: 'GET', url, headers: fileHeader }, { notShowTimeOutDialog: true })
  },
  async getPickupRecordsData(lang: LongLanguageCode, memberToken: string) {
    return post<PickupOrder[]>('MallOrderHistory', { memberToken, lang })
  },
  async getPickupDetailData(lang: LongLanguageCode, memberToken: string, orderNo: string) {
    return post<PickupOrderDetail>('MallOrderDetail', { memberToken, lang, orderNo })
  },
  async getPickupRealTimeOrderStatus(memberToken: string, mallId: string, lang: LongLanguageCode) {
    const options = { ignoreStatusCheck: true, notShowTimeOutDialog: true }
    const body = { memberToken, mallId, lang }
    return post<PickupOrderStatus[]>('realTimeOrderStatus', body, keyHeader, options)
  },
}

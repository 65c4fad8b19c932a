import { buildSettings as settings } from '@/core/settings/buildSettings'
import {
  getApiSign,
  getCommonOctopusSign,
  getCPMSSign,
  getFoodOrderingSign,
  getTimestamp,
} from './signatures'

export type HeaderSet = Record<string, string | number>

export const jsonType = { 'Content-Type': 'application/json' }
export const noCacheHeader = {
  'Cache-Control': 'no-cache, no-store, must-revalidate, reload',
  Pragma: 'no-cache',
  Expires: 0,
}

/** For the files that the operators publish. */
export const fileHeader: HeaderSet = { ...jsonType, ...noCacheHeader }

const keyHeader = (apiKey: string) => ({ 'x-api-key': apiKey, ...jsonType, ...noCacheHeader })

export const membersHeader: HeaderSet = keyHeader(settings.MEMBER_API_KEY)
export const homeFreshHeader: HeaderSet = keyHeader(settings.HOME_FRESH_API_KEY)
export const pushNotificationHeader: HeaderSet = keyHeader(settings.PUSH_API_KEY)
export const homeEventsHeader: HeaderSet = keyHeader(settings.EVENT_API_KEY)
export const paymentParkingHeader: HeaderSet = keyHeader(settings.PARKING_PAYMENT_API_KEY)
export const paymentRewardHeader: HeaderSet = keyHeader(settings.REWARD_PAYMENT_API_KEY)
export const carLocInfoHeader: HeaderSet = {
  user: settings.CAR_LOCATION_USER,
  pwd: settings.CAR_LOCATION_PASSWORD,
  ...jsonType,
  ...noCacheHeader,
}
export const parkingVacancyHeader: HeaderSet = {
  'ocp-apim-subscription-key': settings.PARKING_VACANCY_KEY,
  ...noCacheHeader,
}
export const autopayHeader: HeaderSet = jsonType

// Each call needs a new set of these headers, because the services refuse an old time stamp.

export function memberProfileHeader(token: string): HeaderSet {
  const timestamp = getTimestamp()
  return {
    'x-api-key': settings.MEMBER_API_KEY,
    'x-api-token': token,
    'x-timestamp': timestamp,
    'x-api-sign': getApiSign(settings.MEMBER_API_KEY, timestamp, token),
    ...jsonType,
    ...noCacheHeader,
  }
}

export function memberProfileImageHeader(token: string): HeaderSet {
  return { ...memberProfileHeader(token), 'Content-Type': 'multipart/form-data' }
}

export function ocrUploadHeader(token: string): HeaderSet {
  return memberProfileHeader(token)
}

export function memberParkingHeader(): HeaderSet {
  const timestamp = getTimestamp()
  return {
    'x-cpms-key': settings.PARKING_API_KEY,
    'x-cpms-timestamp': timestamp,
    'x-cpms-sign': getCPMSSign(settings.PARKING_API_KEY, timestamp),
    ...noCacheHeader,
  }
}

export function paymentCommonOctopusHeader(service: string): HeaderSet {
  const timestamp = getTimestamp()
  return {
    'x-api-key': settings.REWARD_PAYMENT_API_KEY,
    'x-timestamp': timestamp,
    'x-service': service,
    'x-api-sign': getCommonOctopusSign(settings.REWARD_PAYMENT_API_KEY, timestamp, service),
    ...jsonType,
    'Cache-Control': 'no-cache',
  }
}

function foodOrderHeader(apiKey: string): HeaderSet {
  const timestamp = getTimestamp()
  return {
    'x-api-key': apiKey,
    'x-timestamp': timestamp,
    'x-service': 'FOOD_ORDER',
    'x-api-sign': getFoodOrderingSign(apiKey, timestamp),
    ...jsonType,
    'Cache-Control': 'no-cache',
  }
}

export const foodOrderingHeader = () => foodOrderHeader(settings.REWARD_PAYMENT_API_KEY)

export const foodOrderingWechatPayHeader = () =>
  foodOrderHeader(settings.FOOD_ORDERING_WECHAT_PAY_API_KEY)

export function pointDollarHeader(token: string): HeaderSet {
  return { 'x-api-token': token, 'x-api-key': settings.POINT_DOLLAR_API_KEY }
}

export function pointDollarStatusHeader(): HeaderSet {
  return { 'x-api-key': settings.POINT_DOLLAR_API_KEY }
}

import { getBrowserId } from './browserId.web'
import type { Device } from './device'
import { NO_ADVERTISING_ID } from './noAdvertisingId'

export const device: Device = {
  uniqueId: () => Promise.resolve(getBrowserId()),
  model: 'Browser',
  systemVersion: '',
  userAgent: () => Promise.resolve(navigator.userAgent),
  advertisingId: () => Promise.resolve(NO_ADVERTISING_ID),
}

import { getBrowserId } from './browserId.web'
import type { Device } from './device'

export const device: Device = {
  uniqueId: () => Promise.resolve(getBrowserId()),
  model: 'Browser',
  systemVersion: '',
  advertisingId: () => Promise.resolve('00000000-0000-0000-0000-000000000000'),
}

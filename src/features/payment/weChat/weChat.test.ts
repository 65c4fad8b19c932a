import { Alert } from 'react-native'
import { getStorage, setStorageText } from '@/core/settings/storage'
import { storageKeys } from '@/core/settings/storageKeys'
import { weChat } from '@/platform/weChat'
import { openWeChat } from './openWeChat'
import {
  WECHAT_PAYMENT,
  WECHAT_PAYMENT_TYPE_COMMON as FOOD,
  WECHAT_PAYMENT_TYPE_POINTCASH as REWARD,
} from './weChatPurposes'

const openApp = jest.spyOn(weChat, 'openBusinessWebView')
const alert = jest.spyOn(Alert, 'alert')

beforeEach(async () => {
  jest.clearAllMocks()
  openApp.mockResolvedValue()
  await setStorageText(storageKeys.WECHAT_REGISTER_STATUS, 'SUCCESS')
})

test('WeChat gets the payment, and its link will find the way back', async () => {
  expect(await openWeChat(FOOD, 42)).toBe(true)
  expect(openApp).toHaveBeenCalledWith({ type: 1, query: { token: '42' } })
  expect(await getStorage(WECHAT_PAYMENT)).toBe(FOOD)
  expect(alert).not.toHaveBeenCalled()
})

test.each(['not registered', 'not opening'])('with WeChat %s nothing is paid', async problem => {
  if (problem === 'not opening') openApp.mockRejectedValueOnce(new Error('No WeChat here'))
  else await setStorageText(storageKeys.WECHAT_REGISTER_STATUS, 'FAILED')
  expect(await openWeChat(REWARD, 'pre')).toBe(false)
  expect(alert.mock.lastCall).toContain('Incomplete transaction.')
})

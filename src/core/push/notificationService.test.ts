import { push } from '@/platform/push'
import { NotificationService } from './notificationService'
import { parsePushMessage } from './pushMessage'

test('a token that comes too late serves the next call, through one listener', async () => {
  jest.useFakeTimers()
  jest.spyOn(push, 'getToken').mockReturnValue(new Promise(() => {}))
  const onToken = jest.spyOn(push, 'onToken').mockReturnValue(() => {})

  const tokens = Promise.all([
    NotificationService.getDeviceToken(),
    NotificationService.getDeviceToken(),
  ])
  await jest.advanceTimersByTimeAsync(3000)
  expect(await tokens).toEqual([null, null])

  expect(onToken).toHaveBeenCalledTimes(1)
  onToken.mock.calls[0]![0]('late-token')
  expect(await NotificationService.getDeviceToken()).toBe('late-token')
  jest.useRealTimers()
})

test.each([
  ['1', 1, false],
  [1, 1, false],
  ['0', 0, true],
  [undefined, 0, true],
  ['soon', 0, true],
])('a message marked %p is shown with %i', async (vipPush, shown, isGeneral) => {
  const show = jest.spyOn(push, 'showNotification').mockResolvedValue()
  const message = parsePushMessage({ messageId: 'm1', data: { title: 'Lights', vipPush } })
  expect(NotificationService.isGeneralNotification(message)).toBe(isGeneral)
  await NotificationService.displayNotification(message)
  expect(show.mock.lastCall![0].data).toMatchObject({ title: 'Lights', vipPush: shown })
})

import { NotificationService } from '@/core/push/notificationService'
import { startTestStore } from '@/core/testStore'
import { device } from '@/platform/device'
import { getVisitorAddress } from './cinemaSite'

const memberToken = 'a&b+c%2F#d='

test('a token arrives as it was issued, whatever characters it holds', async () => {
  startTestStore(
    {},
    {
      loginInfo: { login: { content: memberToken } },
      memberProfile: { memberProfile: { content: { memberId: 77 } } },
      verifyToken: { verifyToken: '100%' },
    },
  )
  jest.spyOn(NotificationService, 'getDeviceToken').mockResolvedValue(null)
  jest.spyOn(device, 'advertisingId').mockResolvedValue('adv-1')
  jest.spyOn(device, 'uniqueId').mockResolvedValue('phone-1')

  const address = new URL(await getVisitorAddress('https://cinema.example/movie/12?seat=A%26B'))
  expect(Object.fromEntries(address.searchParams)).toMatchObject({
    vid: '77',
    membertoken: memberToken,
    verifytoken: '100%',
    advid: 'adv-1',
    did: 'phone-1',
    platform: 'iOS',
  })
})

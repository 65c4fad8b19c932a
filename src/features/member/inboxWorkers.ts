import type { ActionCreatorWithPayload, UnknownAction } from '@reduxjs/toolkit'
import { NotificationService } from '@/core/notificationService'
import type { ResponseEnvelope } from '@/core/requests/request'
import { type Dispatching, worker } from '@/core/workers'
import { actionCreators, inboxAnswers, type InboxMember } from './inboxActions'
import { notificationDBHelper } from './notificationDBHelper'

type Failure = ActionCreatorWithPayload<{ error: unknown }>

/** The push back end explains a refusal in the first of its texts. */
const reasonOf = ({ message }: ResponseEnvelope) =>
  (Array.isArray(message) ? message[0] : message) || ''

async function answer<Content>(
  call: () => Promise<ResponseEnvelope<Content>>,
  succeed: (content: Content) => UnknownAction,
  fail: Failure,
  { dispatch }: Dispatching,
) {
  try {
    const reply = await call()
    dispatch(reply.status === 'S000' ? succeed(reply.content) : fail({ error: reasonOf(reply) }))
  } catch (error) {
    dispatch(fail({ error }))
  }
}

type GeneralRegistration = ReturnType<typeof actionCreators.registerForGeneralPushNotification>

function registerGeneral({ payload }: GeneralRegistration, api: Dispatching) {
  const { notificationEnabled, vipLanguage, platform } = payload
  const { registerDevice, unregisterDevice } = NotificationService
  const send = notificationEnabled ? registerDevice : unregisterDevice
  const call = async () => send(vipLanguage, platform, await NotificationService.getDeviceToken())
  const succeed = () => inboxAnswers.generalRegistered({ notificationEnabled })
  return answer(call, succeed, inboxAnswers.generalRegistrationFailed, api)
}

function registerMember({ vipLanguage, loginToken }: InboxMember, api: Dispatching) {
  const call = async () => {
    const deviceToken = await NotificationService.getDeviceToken()
    return NotificationService.registerVipPushNotifications(
      vipLanguage,
      loginToken ?? '',
      deviceToken,
    )
  }
  return answer(call, () => inboxAnswers.vipRegistered({}), inboxAnswers.vipRegistrationFailed, api)
}

function logOut({ vipLanguage, loginToken }: InboxMember, api: Dispatching) {
  const call = () => NotificationService.logoutFromService(vipLanguage, loginToken ?? '')
  return answer(call, () => inboxAnswers.loggedOut(), inboxAnswers.logoutFailed, api)
}

function countUnread({ vipLanguage, loginToken }: InboxMember, api: Dispatching) {
  const succeed = (vipUnreadCount: number) => {
    const generalUnreadCount = notificationDBHelper.fetchUnreadNotificationCount()
    return inboxAnswers.unreadCounted({ generalUnreadCount, vipUnreadCount })
  }
  if (!loginToken) return void api.dispatch(succeed(0))
  const call = () => NotificationService.fetchUnreadVipNotificationCount(vipLanguage, loginToken)
  return answer(call, succeed, inboxAnswers.unreadCountFailed, api)
}

export const inboxWorkers = [
  worker(actionCreators.registerForGeneralPushNotification, registerGeneral),
  worker(actionCreators.registerForVipPushNotification, ({ payload }, api) =>
    registerMember(payload, api),
  ),
  worker(actionCreators.logoutFromNotificationService, ({ payload }, api) => logOut(payload, api)),
  worker(actionCreators.fetchInboxUnreadCount, ({ payload }, api) => countUnread(payload, api)),
]

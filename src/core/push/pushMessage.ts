import { toText } from '@/core/values/fileValues'
import type { RawPushMessage } from '@/platform/push'

/** A push message, in the same form for every platform. */
export type PushMessage = {
  id: string
  title?: string
  body?: string
  /** 1 marks a message to one member, anything else a message to everybody. */
  vipPush: number
  /** The queue ticket that the message is about. */
  qId: string
  /** A link of the app or a web address, which opens on a tap. */
  pushAction: string
  // The delivery tracking of the analytics kit.
  _dId: string
  _mId: string
  _acsDeliveryTracking: string
}

const toOptionalText = (value: unknown) => (value == null ? undefined : toText(value))

export function parsePushMessage({ messageId, data }: RawPushMessage): PushMessage {
  return {
    id: messageId,
    title: toOptionalText(data.title),
    body: toOptionalText(data.body),
    // Phones refuse to show a message that carries NaN.
    vipPush: Number.parseInt(toText(data.vipPush), 10) || 0,
    qId: toText(data.qId),
    pushAction: toText(data.pushAction),
    _dId: toText(data._dId),
    _mId: toText(data._mId),
    _acsDeliveryTracking: toText(data._acsDeliveryTracking),
  }
}

/** General messages are stored on the phone, messages to members by the push back end. */
export function isGeneralNotification({ vipPush }: { vipPush?: string | number }): boolean {
  return Number.parseInt(String(vipPush), 10) !== 1
}

import { toServiceDate } from '../world/dates'
import { sameText } from '../world/texts'
import type { World } from '../world/world'
import { textOf, type Fields } from './bodies'
import { findSession } from './sessions'

/**
 * Adds a pushed message for members to the inbox of everybody who is logged in on a phone. Only phones store
 * the other messages.
 */
export function keepMemberMessage(world: World, data: Fields): void {
  if (textOf(data, 'vipPush') !== '1') return
  const logins = [...world.pushLogins].map(token => findSession(world, token)?.memberId)
  const memberIds = new Set(logins.filter(id => id !== undefined))
  const messages = [...memberIds].map((memberId, index) => ({
    vipMsgId: `${Date.now()}${index}`,
    memberId,
    title: sameText(textOf(data, 'title')),
    content: sameText(textOf(data, 'body')),
    msgStatus: 'U' as const,
    sentDate: toServiceDate(),
    webViewLink: null,
    deeplinkUrl: textOf(data, 'pushAction'),
  }))
  world.messages.unshift(...messages)
}

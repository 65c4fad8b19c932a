import type { FastifyInstance } from 'fastify'
import { addresses } from '../../addresses'
import { textOf, type Fields } from '../../core/bodies'
import type { Context } from '../../core/context'
import { addLanguageRoute, inEnvelope, type Call, type MemberCall } from '../../core/languageRoutes'
import { refusals, type Refusal } from '../../core/replies'
import { findSession } from '../../core/sessions'
import type { Member } from '../../world/members'
import { pickText } from '../../world/texts'
import { remindOfTicket } from '../diningPartner/queues'

const service = { base: addresses.PUSH_API_BASE_URL, keys: ['PUSH_API_KEY'] }

/** The push back end: the registered phones, and the member's inbox. */
export function addPushBackEnd(app: FastifyInstance, context: Context): void {
  const answer = (endpoint: string, build: (call: Call) => unknown) =>
    addLanguageRoute(app, service, endpoint, inEnvelope(build))

  function answerMember(endpoint: string, build: (call: MemberCall) => unknown) {
    answer(endpoint, call => {
      const member = findSession(context.world, textOf(call.fields, 'vipToken'))
      return member ? build({ member, ...call }) : refusals.sessionOver
    })
  }

  answer('/generalAPI', ({ fields }) => {
    const { device, status } = fields
    const isKnownDevice = device === 'android' || device === 'ios'
    if (!isKnownDevice || (status !== '0' && status !== '1')) return refusals.badInput
    // A phone without a token sends null, and is not registered.
    const token = textOf(fields, 'token')
    if (token !== '') context.devices.setRegistered(token, status === '1')
    return null
  })

  answerMember('/vipRegAPI', ({ fields }) => {
    context.world.pushLogins.add(textOf(fields, 'vipToken'))
    return null
  })

  // A phone without a login sends null, and nothing happens.
  answer('/vipLogoutAPI', ({ fields }) => {
    const token = textOf(fields, 'vipToken')
    context.world.pushLogins.delete(token)
    return token === '' || findSession(context.world, token) ? null : refusals.sessionOver
  })

  const messagesOf = ({ memberId }: Member) =>
    context.world.messages.filter(message => message.memberId === memberId)

  answerMember('/vipInboxAPI', call =>
    messagesOf(call.member).map(({ memberId: _memberId, title, content, ...message }) => ({
      ...message,
      title: pickText(title, call.language),
      content: pickText(content, call.language),
      webViewLink: message.webViewLink && context.addressOf(message.webViewLink, call),
      deeplinkUrl: context.addressOf(message.deeplinkUrl, call),
    })),
  )

  answerMember(
    '/vipInboxCountUnreadMessageAPI',
    ({ member }) => messagesOf(member).filter(({ msgStatus }) => msgStatus === 'U').length,
  )

  answerMember('/vipInboxChangeStatusAPI', ({ member, fields }) => {
    const message = messagesOf(member).find(
      ({ vipMsgId }) => vipMsgId === textOf(fields, 'vipMsgId'),
    )
    if (!message) return refusals.notFound
    if (fields.action === 'read') message.msgStatus = 'R'
    else if (fields.action !== 'delete') return refusals.badInput
    else context.world.messages = context.world.messages.filter(other => other !== message)
    return null
  })

  answer('/deviceInfo', () => null)
  // Guests without a login may have given no phone number.
  answer('/vittlyAPI', ({ fields, language }) => {
    const refusal = requireFields(fields, ['mallId', 'rId', 'qId', 'remind'])
    if (!refusal) remindOfTicket(fields, language, context)
    return refusal
  })
  answer('/tableBookingAPI', ({ fields }) => requireFields(fields, ['mallId', 'revId', 'revDate']))
  answer('/evChargingReg', ({ fields }) => requireFields(fields, ['memberId']))
}

function requireFields(fields: Fields, names: string[]): Refusal | null {
  return names.every(name => textOf(fields, name) !== '') ? null : refusals.badInput
}

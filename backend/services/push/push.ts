import type { FastifyInstance } from 'fastify'
import { addresses } from '../../addresses'
import { fieldsOf, textOf, type Fields } from '../../core/bodies'
import { hasKey } from '../../core/checks'
import type { Context } from '../../core/context'
import { isRefusal, refusal, refusals, success, type Refusal } from '../../core/replies'
import { findSession } from '../../core/sessions'
import type { Member } from '../../world/members'
import { isServiceLanguage, pickText, type ServiceLanguage } from '../../world/texts'

type Route = { Params: { language: string } }

/** The push back end: who gets which messages, and the member's inbox. */
export function addPushBackEnd(app: FastifyInstance, context: Context): void {
  function answer(endpoint: string, build: (fields: Fields, language: ServiceLanguage) => unknown) {
    app.post<Route>(`${addresses.PUSH_API_BASE_URL}/:language/${endpoint}`, request => {
      const { language } = request.params
      if (!isServiceLanguage(language)) return refusal(refusals.notFound, 'eng')
      if (!hasKey(request, 'PUSH_API_KEY')) return refusal(refusals.badKey, language)
      const content = build(fieldsOf(request), language)
      return isRefusal(content) ? refusal(content, language) : success(content)
    })
  }

  type MemberCall = { member: Member; fields: Fields; language: ServiceLanguage }
  function answerMember(endpoint: string, build: (call: MemberCall) => unknown) {
    answer(endpoint, (fields, language) => {
      const member = findSession(context.world, textOf(fields, 'vipToken'))
      return member ? build({ member, fields, language }) : refusals.sessionOver
    })
  }

  answer('generalAPI', fields => {
    const { device, status } = fields
    const isKnownDevice = device === 'android' || device === 'ios'
    if (!isKnownDevice || (status !== '0' && status !== '1')) return refusals.badInput
    // A phone that has no token yet says null; there is nobody to remember then.
    const token = textOf(fields, 'token')
    if (token !== '') context.devices.setRegistered(token, status === '1')
    return null
  })

  answerMember('vipRegAPI', () => null)
  answerMember('vipLogoutAPI', () => null)

  const messagesOf = ({ memberId }: Member) =>
    context.world.messages.filter(message => message.memberId === memberId)

  answerMember('vipInboxAPI', ({ member, language }) =>
    messagesOf(member).map(({ memberId: _memberId, title, content, ...message }) => ({
      ...message,
      title: pickText(title, language),
      content: pickText(content, language),
    })),
  )

  answerMember(
    'vipInboxCountUnreadMessageAPI',
    ({ member }) => messagesOf(member).filter(({ msgStatus }) => msgStatus === 'U').length,
  )

  answerMember('vipInboxChangeStatusAPI', ({ member, fields }) => {
    const message = messagesOf(member).find(
      ({ vipMsgId }) => vipMsgId === textOf(fields, 'vipMsgId'),
    )
    if (!message) return refusals.notFound
    if (fields.action === 'read') message.msgStatus = 'R'
    else if (fields.action !== 'delete') return refusals.badInput
    else context.world.messages = context.world.messages.filter(other => other !== message)
    return null
  })

  answer('deviceInfo', () => null)
  answer('vittlyAPI', fields =>
    requireFields(fields, ['mallId', 'phoneNo', 'rId', 'qId', 'remind']),
  )
  answer('tableBookingAPI', fields =>
    requireFields(fields, ['mallId', 'phoneNo', 'revId', 'revDate']),
  )
  answer('evChargingReg', fields => requireFields(fields, ['memberId']))
}

function requireFields(fields: Fields, names: string[]): Refusal | null {
  return names.every(name => textOf(fields, name) !== '') ? null : refusals.badInput
}

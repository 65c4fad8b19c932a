import { createCipheriv, createDecipheriv } from 'node:crypto'
import type { Context } from '../../core/context'
import { keyOf } from '../../keys'
import type { LangText } from '../../world/texts'
import { findMember } from '../../world/world'
import { html, type Html } from '../pages/html'
import type { PageRequest, Pages } from '../pages/page'
import { PARTNER_KEY } from './sso'

const PATH = '/partners/app'
const picture = 'malls/harlune-quay-cover'

/**
 * A partner's app in the form of a web page: it sends its users to The Vantor to log in, and shows the
 * answer. Browsers can't open another app's scheme, so the answer is sent to a web address.
 */
export function addPartnerApp(pages: Pages, context: Context): void {
  pages.add(`${PATH}/`, ({ language, origin, t }) => {
    const answerAddress = `${origin}${PATH}/${language}/answer`
    const payload = encrypt([PARTNER_KEY, 'TAPP1', answerAddress].join(','))
    return {
      title: t(title),
      picture,
      body: html`<a class="main" href="dizeveredid://sso/${payload}">${t(logIn)}</a>`,
    }
  })

  // The app adds its answer to the address without encoding it, so it may contain slashes.
  pages.add(`${PATH}/:language/answer/*`, page => ({
    title: page.t(title),
    picture,
    body: html`${showAnswer(page, context)}
      <p><a href="${PATH}/?lang=${page.language}">${page.t(back)}</a></p>`,
  }))
}

function showAnswer({ request, t }: PageRequest, { world }: Context): Html {
  const answer = decrypt((request.params as { '*': string })['*'])
  if (answer === '0,,,') return html`<p>${t(notLoggedIn)}</p>`

  const [result, account = '', memberId = '', session = ''] = (answer ?? '').split(',')
  const [key, prefix, phone] = Buffer.from(account, 'base64').toString('utf8').split(',')
  const member = findMember(world, world.partnerSessions.get(session) ?? '')
  const isGood = result === '1' && key === PARTNER_KEY && member?.memberId === memberId
  if (!isGood) return html`<p>${t(unknownAnswer)}</p>`
  return html`<ul>
    <li>${t(mobileNumber)}: +${prefix} ${phone}</li>
    <li>${t(memberNumber)}: ${memberId}</li>
    <li>${t(sessionName)}: ${session}</li>
  </ul>`
}

function encrypt(text: string): string {
  const cipher = createCipheriv('aes-256-cbc', keyOf('SSO_SECURE_KEY'), keyOf('SSO_IV'))
  return cipher.update(text, 'utf8', 'base64') + cipher.final('base64')
}

function decrypt(text: string): string | null {
  try {
    const cipher = createDecipheriv('aes-256-cbc', keyOf('SSO_SECURE_KEY'), keyOf('SSO_IV'))
    return cipher.update(text, 'base64', 'utf8') + cipher.final('utf8')
  } catch {
    return null
  }
}

const title: LangText = { en: 'Harlune Hotel', tc: '海弦酒店', sc: '海弦酒店' }
const logIn: LangText = {
  en: 'Log in with The Vantor',
  tc: '以 The Vantor 登入',
  sc: '使用 The Vantor 登录',
}
const back: LangText = { en: 'Back', tc: '返回', sc: '返回' }
const notLoggedIn: LangText = {
  en: 'You are not logged in.',
  tc: '您尚未登入。',
  sc: '您尚未登录。',
}
const unknownAnswer: LangText = {
  en: 'This answer is not one of The Vantor.',
  tc: '此回覆並非來自 The Vantor。',
  sc: '该回复并非来自 The Vantor。',
}
const mobileNumber: LangText = { en: 'Mobile number', tc: '手機號碼', sc: '手机号码' }
const memberNumber: LangText = { en: 'Member ID', tc: '會員編號', sc: '会员编号' }
const sessionName: LangText = { en: 'Session', tc: '登入工作階段', sc: '登录会话' }

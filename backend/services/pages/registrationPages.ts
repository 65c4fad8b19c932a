import { addresses } from '../../addresses'
import type { Context } from '../../core/context'
import { addMember, findByPhone, type Credentials } from '../../world/members'
import { phonePrefixes } from '../../world/regions'
import { text, type LangText } from '../../world/texts'
import type { World } from '../../world/world'
import { isStrong } from '../member/account'
import { readAccountForm, showAccountForm, type Mistakes } from './accountForm'
import { html } from './html'
import { postButton, type Pages } from './page'

const folder = `${addresses.REGISTRATION_BASE_URL}:language/`

/** The pages where guests become members. */
export function addRegistrationPages(pages: Pages, context: Context): void {
  pages.add(`${folder}new-registration.html`, page => {
    const { request, t } = page
    const account = readAccountForm(request)
    const mistakes = account ? findMistakes(account, context.world) : {}
    if (account && !mistakes.phone && !mistakes.password) {
      addMember(context.world, account)
      return { next: 'welcome.html' }
    }
    return {
      title: t(text('Join The Vantor', '登記成為會員', '注册成为会员')),
      body: html`<p>${t(introduction)}</p>
        ${showAccountForm(page, { button: join, mistakes, rule: passwordRule })}
        <p><a href="/pages/leaflet.pdf" target="_blank">${t(leaflet)}</a></p>`,
    }
  })

  pages.add(`${folder}welcome.html`, ({ t }) => ({
    title: t(text('Welcome to The Vantor', '歡迎加入 The Vantor', '欢迎加入 The Vantor')),
    picture: 'rewards/seasonal-bouquet',
    body: html`<p>${t(wayOn)}</p>
      ${postButton({ eventName: 'closeWebView' }, t(backToLogin))}`,
  }))
}

function findMistakes(account: Credentials, world: World): Mistakes {
  return {
    phone: findByPhone(world, account) ? takenNumber : findPhoneMistake(account),
    password: isStrong(account.password) ? undefined : passwordRule,
  }
}

function findPhoneMistake({ phonePrefix, phone }: Credentials): LangText | undefined {
  const place = phonePrefixes.find(({ value }) => value === phonePrefix)
  const { digits } = place ?? {}
  const isGood = /^\d{7,15}$/.test(phone) && phone.length === (digits ?? phone.length)
  if (place && isGood) return undefined
  return digits === undefined
    ? text('Please enter your mobile number.', '請輸入手機號碼。', '请输入手机号码。')
    : text(
        `Please enter a number of ${digits} digits.`,
        `請輸入${digits}位數字的手機號碼。`,
        `请输入${digits}位手机号码。`,
      )
}

const introduction = text(
  'Registration is free. We ask for the rest when you log in for the first time.',
  '登記費用全免。首次登入時，我們會請您補充其他資料。',
  '注册完全免费。首次登录时，我们会请您补充其他信息。',
)
const join = text('Join Now', '立即登記', '立即注册')
const leaflet = text('Read the leaflet (PDF)', '閱讀單張（PDF）', '阅读宣传单（PDF）')
const takenNumber = text(
  'This number is registered already. Please log in with it.',
  '此號碼已登記，請直接登入。',
  '该号码已注册，请直接登录。',
)
const passwordRule = text(
  '8 to 12 characters, with a capital letter and a digit',
  '8至12個字元，須包含大寫字母及數字',
  '8至12个字符，须包含大写字母和数字',
)
const wayOn = text(
  'You are a member now. Go back to the app and log in with your mobile number and password.',
  '您已成為會員。請返回應用程式，以手機號碼及密碼登入。',
  '您已成为会员。请返回应用，用手机号码和密码登录。',
)
const backToLogin = text('Back to the Login', '返回登入', '返回登录')

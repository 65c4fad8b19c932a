/*
 * Handles login, forgotten and changed passwords, and edits of a member's profile. Handlers read
 * the fields of the call, check them completely and only then write to the member, so a refused
 * call leaves the member as it was. Members are the shared objects of the world, which is why a
 * new password counts from the next login on. The open routes find the member by phone number,
 * while the signed ones receive the member with the call.
 */
import { randomInt } from 'node:crypto'
import { numberOf, textOf, type Fields } from '../../core/bodies'
import type { Context } from '../../core/context'
import type { MemberCall } from '../../core/languageRoutes'
import { isRefusal, refusals, type Refusal } from '../../core/replies'
import { createSession } from '../../core/sessions'
import { findByPhone, type Credentials, type Member } from '../../world/members'
import { isRegion } from '../../world/regions'
import { pickText, type LangText } from '../../world/texts'
import type { World } from '../../world/world'
import type { MemberRoutes } from './routes'

const wrongPassword: Refusal = {
  status: 'F005',
  text: {
    en: 'The mobile number or password is incorrect. Please try again.',
    tc: '手機號碼或密碼不正確，請重新輸入。',
    sc: '手机号码或密码不正确，请重新输入。',
  },
}

const unknownMember: Refusal = {
  status: 'F007',
  text: {
    en: 'We could not find a member with this mobile number and email address.',
    tc: '找不到與此手機號碼及電郵地址相符的會員。',
    sc: '找不到与此手机号码和邮箱相符的会员。',
  },
}

const wrongOldPassword: Refusal = {
  status: 'F005',
  text: {
    en: 'Your current password is incorrect. Please try again.',
    tc: '現有密碼不正確，請重新輸入。',
    sc: '当前密码不正确，请重新输入。',
  },
}

const weakPassword: Refusal = {
  status: 'F008',
  text: {
    en: 'The new password needs 8 to 12 characters with a capital letter and a digit.',
    tc: '新密碼須為8至12個字元，並包含大寫字母及數字。',
    sc: '新密码须为8至12个字符，并包含大写字母和数字。',
  },
}

const passwordMail: LangText = {
  en: 'Your new password for The Vantor: ',
  tc: '您的 The Vantor 新密碼：',
  sc: '您的 The Vantor 新密码：',
}

/** The login, and the data that members can change. */
export function addAccount(routes: MemberRoutes, context: Context): void {
  routes.open('/member/login', ({ fields }) => {
    const member = logIn(context.world, readCredentials(fields))
    return isRefusal(member) ? member : createSession(member)
  })

  routes.open('/member/forgotpassword', ({ fields, language }) => {
    const member = findByPhone(context.world, readCredentials(fields))
    const email = textOf(fields, 'email').toLowerCase()
    // An unknown number and a wrong address get the same refusal, so the reply does not tell which
    // of them was wrong. The address is compared without regard to case.
    if (!member || email === '' || member.email.toLowerCase() !== email) return unknownMember
    // The upper bound is excluded, so the number has four digits, from 1000 to 9999. With the six
    // letters before it the password has ten characters and meets the rule in isStrong.
    member.account.password = `Vantor${randomInt(1000, 10_000)}`
    const text = `${pickText(passwordMail, language)}${member.account.password}`
    context.world.mails.push({ to: member.email, text })
    return null
  })

  routes.signed('/member/checkmemberfirstlogin', ({ member }) => ({
    result: member.account.isFirstLogin,
    fromMallId: member.account.fromMallId,
  }))

  routes.signed('/member/changepassword', ({ fields, member }) => {
    const { oldPassword, newPassword } = fields
    // The strict comparison also refuses a missing old password or one that is not text. It comes
    // first, so the strength of the new password is judged only after the old one matched.
    if (oldPassword !== member.account.password) return wrongOldPassword
    if (typeof newPassword !== 'string' || !isStrong(newPassword)) return weakPassword
    member.account.password = newPassword
    return null
  })

  routes.signed('/member/editprofile', call => {
    const email = textOf(call.fields, 'email')
    const region = readRegion(call.fields)
    if (!region || !isEmail(email)) return refusals.badInput
    // The region holds all four levels, so a level that was not sent overwrites the earlier value
    // with null.
    Object.assign(call.member, region, { email })
    return null
  })

  routes.signed('/member/editprofilename', completeProfile)
}

export function readCredentials(fields: Fields): Credentials {
  const { password } = fields
  return {
    phonePrefix: textOf(fields, 'phonePrefix'),
    phone: textOf(fields, 'phone'),
    password: typeof password === 'string' ? password : '',
  }
}

/** The member for these credentials, or the reason for a refusal. */
export function logIn(world: World, credentials: Credentials): Member | Refusal {
  const member = findByPhone(world, credentials)
  // Without a member the left side is undefined, which equals no text, so an unknown number and a
  // wrong password end in the same refusal.
  return member?.account.password === credentials.password ? member : wrongPassword
}

/**
 * Saves the form of a first login; members who registered at a counter also send their title, age and e-mail
 * address.
 */
function completeProfile({ fields, member }: MemberCall): Refusal | null {
  const region = readRegion(fields)
  const names = {
    firstNameLang1: textOf(fields, 'firstNameLang1'),
    lastNameLang1: textOf(fields, 'lastNameLang1'),
    firstNameLang2: textOf(fields, 'firstNameLang2'),
    lastNameLang2: textOf(fields, 'lastNameLang2'),
  }
  // Only the first pair of names is required; the second may stay empty.
  if (!region || names.firstNameLang1 === '' || names.lastNameLang1 === '') return refusals.badInput

  // The presence of either field marks the longer form, which must then be complete. For the short
  // form the empty object passes the next check and changes nothing.
  const details = 'email' in fields || 'age' in fields ? readDetails(fields) : {}
  if (!details) return refusals.badInput
  Object.assign(member, region, names, details)
  // Cleared only after the whole form was accepted; /member/checkmemberfirstlogin reports this
  // flag.
  member.account.isFirstLogin = false
  return null
}

function readDetails(fields: Fields): Partial<Member> | null {
  const [title, age, birthMonth] = ['title', 'age', 'birthdayMonth'].map(name =>
    numberOf(fields, name),
  )
  const email = textOf(fields, 'email')
  // Both bounds are included, so ages 11 and 99 pass. The type guards also turn the three values
  // into plain numbers for the result.
  const isGood = isWithin(title, 1, 3) && isWithin(age, 11, 99) && isWithin(birthMonth, 1, 12)
  return isGood && isEmail(email) ? { title, age, birthMonth, email } : null
}

/**
 * The country must be valid. The other levels may be missing or empty; otherwise each must belong to the one
 * above.
 */
function readRegion(fields: Fields): Partial<Member> | null {
  const country = numberOf(fields, 'country')
  const city = numberOf(fields, 'city')
  const district = numberOf(fields, 'district')
  const subDistrict = numberOf(fields, 'subDistrict')
  // Each level is checked against the value sent for the level above it, so a city from another
  // country is refused even if the city itself exists.
  const isGood =
    (city === null || isRegion(8, city, country)) &&
    (district === null || isRegion(7, district, city)) &&
    (subDistrict === null || isRegion(19, subDistrict, district))
  if (country === null || !isRegion(9, country, 0) || !isGood) return null
  return { country, city, district, subDistrict }
}

function isWithin(value: number | null | undefined, least: number, most: number): value is number {
  // The type check comes first, because null would otherwise count as 0 in the comparisons.
  return typeof value === 'number' && value >= least && value <= most
}

function isEmail(text: string): boolean {
  return /^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(text)
}

export function isStrong(password: string): boolean {
  // The two lookaheads search the whole text without consuming it, so the capital letter and the
  // digit may stand anywhere. The last part then counts the 8 to 12 characters.
  return /^(?=.*[A-Z])(?=.*\d).{8,12}$/.test(password)
}

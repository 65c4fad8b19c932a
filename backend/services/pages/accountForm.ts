/*
 * Reads and draws the form for a phone number and password. The page reads the submitted values
 * with readAccountForm, and showAccountForm reads the same request again to fill in the prefix and
 * number after a failed attempt. The password is not written back into the page. Messages in
 * mistakes, or the rule for a new password, appear as notes under their inputs.
 */
import type { FastifyRequest } from 'fastify'
import { fieldsOf } from '../../core/bodies'
import type { Credentials } from '../../world/members'
import { phonePrefixes } from '../../world/regions'
import { text, type LangText } from '../../world/texts'
import { readCredentials } from '../member/account'
import { html, type Html } from './html'
import type { PageRequest } from './page'

/** The error messages by field. */
export type Mistakes = { phone?: LangText; password?: LangText }

type AccountForm = {
  button: LangText
  mistakes: Mistakes
  /** The rule for a new password. */
  rule?: LangText
}

/** The submitted values; null if the page was only opened, which the app may also do with POST. */
export function readAccountForm(request: FastifyRequest): Credentials | null {
  const fields = fieldsOf(request)
  // The presence of the field marks a submission, not its value, so a form sent with an empty
  // number is still read and can be answered with a mistake.
  if (!('phone' in fields)) return null
  const { phone, ...others } = readCredentials(fields)
  // Spaces and hyphens are removed, so 9123 4567 and 9123-4567 both become 91234567.
  return { ...others, phone: phone.replace(/[\s-]/g, '') }
}

/** Asks for a mobile number and a password. */
export function showAccountForm(
  { request, t }: PageRequest,
  { button, mistakes, rule }: AccountForm,
): Html {
  // On a first visit there are no values, so the prefix starts at 852 and the number is empty.
  const { phonePrefix = '852', phone = '' } = readAccountForm(request) ?? {}
  const options = phonePrefixes.map(
    ({ value }) =>
      html`<option value="${value}" ${value === phonePrefix && html`selected`}>+${value}</option>`,
  )

  // The name is also the id and the start of the note's id, which ties the input to its label and
  // to the paragraph from showNote.
  const showInput = (name: keyof Mistakes, attributes: Html) =>
    html`<input
      id="${name}"
      name="${name}"
      ${attributes}
      ${mistakes[name] && html`aria-invalid="true"`}
      aria-describedby="${name}-note"
    />`
  // A mistake takes the place of the hint. With neither, there is no paragraph.
  const showNote = (name: keyof Mistakes, hint?: LangText) => {
    const mistake = mistakes[name]
    const note = mistake ?? hint
    return note && html`<p id="${name}-note" class="${mistake ? 'error' : ''}">${t(note)}</p>`
  }

  // A rule is only given where a password is being chosen, so it also tells password managers
  // whether to suggest a new one or fill in the old one.
  const purpose = rule ? 'new-password' : 'current-password'
  return html`<form class="account" method="post" enctype="multipart/form-data">
    <label for="phone">${t(mobileNumber)}</label>
    <div>
      <select name="phonePrefix" aria-label="${t(countryCode)}">
        ${options}
      </select>
      ${showInput('phone', html`type="tel" autocomplete="username" value="${phone}"`)}
    </div>
    ${showNote('phone')}
    <label for="password">${t(passwordLabel)}</label>
    ${showInput('password', html`type="password" autocomplete="${purpose}"`)}
    ${showNote('password', rule)}
    <button>${t(button)}</button>
  </form>`
}

const mobileNumber = text('Mobile Number', '手機號碼', '手机号码')
const countryCode = text('Country code', '電話區號', '国家/地区代码')
const passwordLabel = text('Password', '密碼', '密码')

import { memberService } from '@/core/member/memberService'
import type { ResponseEnvelope } from '@/core/requests/request'
import { requestWorker } from '@/core/requestWorker'
import { worker, type WorkerApi } from '@/core/workers'
import { createFormError } from '@/features/account/login/loginErrors'
import {
  editReset,
  nameEdit,
  type NameEdit,
  profileEdit,
  type ProfileEdit,
  type SavedEdit,
} from './editProfileActions'
import { isAcceptedEmail } from './memberEmail'

type Entries = Omit<NameEdit, 'token'> | Omit<ProfileEdit, 'token' | 'shouldConfirmPassword'>

function confirmEdit(reply: ResponseEnvelope, entries: Entries): SavedEdit {
  // The service uses an empty text for a place that was not chosen.
  const district = entries.district || undefined
  const subDistrict = entries.subDistrict || undefined
  return { ...reply, shouldConfirmPassword: false, saved: { ...entries, district, subDistrict } }
}

let edits = 0
/** The number of the last edit that was saved. */
let lastSaved = 0

async function sendProfile({ token, shouldConfirmPassword: _, ...entries }: ProfileEdit) {
  const { title, email, subDistrict, district, city, country, defaultLanguage } = entries
  const region = [subDistrict, district, city, country] as const
  const number = ++edits
  try {
    const reply = await memberService.editUserProfile(
      token,
      title ?? undefined,
      email,
      ...region,
      defaultLanguage,
    )
    if (reply.status !== 'S000') return profileEdit.failed(reply)
    const confirmed = confirmEdit(reply, entries)
    // The answer to a later change may have arrived first, and is the valid one.
    if (number < lastSaved) return profileEdit.loaded({ ...confirmed, saved: {} })
    lastSaved = number
    return profileEdit.loaded(confirmed)
  } catch (error) {
    return profileEdit.failed(error)
  }
}

async function saveProfile(
  { payload }: ReturnType<typeof profileEdit.request>,
  { dispatch, getState }: WorkerApi,
) {
  const knownEmail = getState().memberProfile.memberProfile?.content.email
  if (!isAcceptedEmail(payload.email, knownEmail)) {
    return dispatch(profileEdit.failed(createFormError('email', 'txt_enter_valid_address')))
  }
  if (payload.shouldConfirmPassword) return dispatch(profileEdit.confirmPassword(payload))
  return dispatch(await sendProfile(payload))
}

const sendNames = ({ payload }: ReturnType<typeof nameEdit.request>) =>
  memberService.editUserProfileName(
    payload.token,
    payload.firstNameLang1,
    payload.firstNameLang2,
    payload.lastNameLang1,
    payload.lastNameLang2,
    payload.country,
    payload.city,
    payload.district,
    payload.subDistrict,
    payload.title,
    payload.age,
    payload.birthMonth,
    payload.email,
  )

export const editProfileWorkers = [
  worker(profileEdit.request, saveProfile),
  requestWorker('order', nameEdit, sendNames, {
    read: (reply, { payload: { token: _, ...entries } }) => confirmEdit(reply, entries),
  }),
  worker(editReset.request, (_request, { dispatch }) => dispatch(editReset.loaded(null))),
]

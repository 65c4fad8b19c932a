import { i18n } from '@/core/language/i18n'
import type { MemberProfile } from '@/core/member/memberReplies'

type Names = Pick<
  MemberProfile,
  'firstNameLang1' | 'lastNameLang1' | 'firstNameLang2' | 'lastNameLang2'
>

/** The name in the interface's script, or in the other one where the member has given no such name. */
export function getMemberName(names: Names): string {
  const english = `${names.firstNameLang1} ${names.lastNameLang1}`.trim()
  const chinese = `${names.lastNameLang2}${names.firstNameLang2}`
  return i18n.locale === 'en' ? english || chinese : chinese || english
}

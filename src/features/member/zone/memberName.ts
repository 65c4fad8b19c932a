import { i18n } from '@/core/language/i18n'
import type { MemberProfile } from '@/core/member/memberReplies'

type Names = Pick<
  MemberProfile,
  'firstNameLang1' | 'lastNameLang1' | 'firstNameLang2' | 'lastNameLang2'
>

/** A name that the member has not given is missing, null or empty. */
const join = (separator: string, ...names: (string | null | undefined)[]) =>
  names.filter(Boolean).join(separator)

/** The name in the interface's script, or in the other one where the member has given no such name. */
export function getMemberName(names: Names): string {
  const english = join(' ', names.firstNameLang1, names.lastNameLang1)
  const chinese = join('', names.lastNameLang2, names.firstNameLang2)
  return i18n.locale === 'en' ? english || chinese : chinese || english
}

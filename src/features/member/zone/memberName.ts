import type { MemberProfile } from '@/core/member/memberReplies'

type Names = Pick<
  MemberProfile,
  'firstNameLang1' | 'lastNameLang1' | 'firstNameLang2' | 'lastNameLang2'
>

/** A name that the member has not given is missing or empty. */
const join = (separator: string, ...names: (string | undefined)[]) =>
  names.filter(Boolean).join(separator)

/** The English name in every language, or the Chinese one where the member has given no other. */
export const getMemberName = (names: Names): string =>
  join(' ', names.firstNameLang1, names.lastNameLang1) ||
  join('', names.lastNameLang2, names.firstNameLang2)

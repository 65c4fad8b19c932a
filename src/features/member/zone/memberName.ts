import type { MemberProfile } from '@/core/member/memberReplies'

type Names = Pick<
  MemberProfile,
  'firstNameLang1' | 'lastNameLang1' | 'firstNameLang2' | 'lastNameLang2'
>

/** Names that the member has not given are missing or empty. */
const join = (separator: string, ...names: (string | undefined)[]) =>
  names.filter(Boolean).join(separator)

/** The English name in every language, or the Chinese one if there is no other. */
export const getMemberName = (names: Names): string =>
  join(' ', names.firstNameLang1, names.lastNameLang1) ||
  join('', names.lastNameLang2, names.firstNameLang2)

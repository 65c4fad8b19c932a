import { getFullName } from '@/core/member/fullName'
import type { MemberProfile } from '@/core/member/memberReplies'

type Names = Pick<
  MemberProfile,
  'firstNameLang1' | 'lastNameLang1' | 'firstNameLang2' | 'lastNameLang2'
>

/** The English name in every language, or the Chinese one if there is no other. */
export const getMemberName = (names: Names): string =>
  getFullName(names.firstNameLang1, names.lastNameLang1) ||
  getFullName(names.firstNameLang2, names.lastNameLang2)

import type { MemberMall } from '@/core/member/memberReplies'

export const vipMallListHelper = {
  /** The malls in the content of a reply, none where there is no list. */
  getVipMallListFromResponse(content?: { mallList?: unknown } | null): MemberMall[] {
    const mallList = content?.mallList
    return Array.isArray(mallList) ? (mallList as MemberMall[]) : []
  },
}

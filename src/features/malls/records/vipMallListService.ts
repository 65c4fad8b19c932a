import type { MemberMall } from '@/core/member/memberReplies'
import { memberUrl } from '@/core/member/memberUrl'
import { membersHeader } from '@/core/requests/headers'
import { request, type ResponseEnvelope } from '@/core/requests/request'
import { readEntries } from '@/core/values/fileValues'

/** The malls of a reply that can be told apart. */
export const readMemberMalls = (list: unknown) =>
  readEntries<MemberMall>(list, ({ mallId }) => Number.isInteger(mallId))

let vipMallList: readonly MemberMall[] = []

/** The member service's own list of malls, which names some of them otherwise than the mall file. */
export const vipMallListService = {
  async postVIPMallList(): Promise<ResponseEnvelope<{ mallList?: MemberMall[] } | null>> {
    return request({
      method: 'POST',
      url: memberUrl('mall/list'),
      headers: membersHeader,
      data: { showAll: true },
    })
  },
  /** Keeps a loaded list for as long as the app runs. */
  setVipMallList(list: readonly MemberMall[]) {
    vipMallList = readMemberMalls(list)
  },
  getVipMallList(): readonly MemberMall[] {
    return vipMallList
  },
}

import dayjs from 'dayjs'
import { toServiceDate } from './dates'
import type { LangText } from './texts'

/** A message of a member's inbox. */
export type InboxMessage = {
  vipMsgId: string
  memberId: string
  title: LangText
  content: LangText
  /** Unread or read. */
  msgStatus: 'U' | 'R'
  sentDate: string
  webViewLink: string | null
  deeplinkUrl: string
}

const daysAgo = (days: number) => toServiceDate(dayjs().subtract(days, 'day'))

export function createMessages(): InboxMessage[] {
  return [
    {
      vipMsgId: '7002',
      memberId: '80426173',
      title: { en: 'Double points this weekend', tc: '本週末雙倍積分', sc: '本周末双倍积分' },
      content: {
        en: 'Spend at any participating mall on Saturday or Sunday and earn twice the points.',
        tc: '星期六及日於任何參與商場消費，即可賺取雙倍積分。',
        sc: '周六、周日在任意参与商场消费，即可赚取双倍积分。',
      },
      msgStatus: 'U',
      sentDate: daysAgo(1),
      webViewLink: null,
      deeplinkUrl: 'dizeveredid://rewards',
    },
    {
      vipMsgId: '7001',
      memberId: '80426173',
      title: { en: 'Your points are in', tc: '積分已入帳', sc: '积分已到账' },
      content: {
        en: 'Your receipt from Solane Place has been approved.',
        tc: '您於晴嵐坊的收據已獲批核。',
        sc: '您在晴岚坊的小票已通过审核。',
      },
      msgStatus: 'R',
      sentDate: daysAgo(12),
      webViewLink: null,
      deeplinkUrl: 'dizeveredid://vippoint',
    },
  ]
}

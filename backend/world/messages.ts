/*
 * Builds the sample inbox of one member. The messages are written down with only what differs from
 * an ordinary unread message, plus their age in days; createMessages adds the rest and turns the
 * age into a date. The dates therefore depend on the moment of that call, not on when the module
 * was loaded.
 */
import dayjs from 'dayjs'
import { toServiceDate } from './dates'
import { text, type LangText } from './texts'

/** A message in a member's inbox. */
export type InboxMessage = {
  /**
   * Numbered downwards from 7100 in the order of the list, so the newest message has the highest
   * id.
   */
  vipMsgId: string
  memberId: string
  title: LangText
  content: LangText
  /** Unread or read. */
  msgStatus: 'U' | 'R'
  sentDate: string
  /** A page of the stand-in that is shown instead of the text. */
  webViewLink: string | null
  /** The target of the button below the text: a link of the app, or a page of the stand-in. */
  deeplinkUrl: string
}

/**
 * Title, content and age are required; any other field may be given to replace its default in
 * createMessages.
 */
type Message = Pick<InboxMessage, 'title' | 'content'> & Partial<InboxMessage> & { daysAgo: number }

// prettier-ignore
const messagesToJulian: readonly Message[] = [
  {
    daysAgo: 1, deeplinkUrl: '/faq/faq.html',
    title: text('Double points this weekend', '本週末雙倍積分', '本周末双倍积分'),
    content: text(
      'Spend at any participating mall on Saturday or Sunday and earn twice the points.',
      '星期六及日於任何參與商場消費，即可賺取雙倍積分。',
      '周六、周日在任意参与商场消费，即可赚取双倍积分。',
    ),
  },
  {
    daysAgo: 2,
    title: text('Your bouquet is ready', '您的花束已準備好', '您的花束已备好'),
    content: text(
      'Your reward Seasonal Bouquet, Wrapped by Hand is waiting at the customer care counter of Solane Place. We keep it fresh for nine days.',
      '您換領的「時令花束，花藝師包裝」已送抵晴嵐坊顧客服務中心，我們會為您保鮮九日。',
      '您兑换的“时令花束，花艺师包装”已送到晴岚坊顾客服务中心，我们会为您保鲜九天。',
    ),
  },
  {
    daysAgo: 5, msgStatus: 'R', deeplinkUrl: 'dizeveredid://vippoint',
    title: text('Your points are in', '積分已入帳', '积分已到账'),
    content: text(
      'Your receipt from Solane Place has been approved.',
      '您於晴嵐坊的收據已獲批核。',
      '您在晴岚坊的小票已通过审核。',
    ),
  },
  {
    daysAgo: 10, msgStatus: 'R', deeplinkUrl: 'dizeveredid://offer/2/2107',
    title: text('Lantern Evenings at Zarvo', '澤孚燈影夜', '泽孚灯影夜'),
    content: text(
      'For three weeks, two hundred lanterns hang in the round hall. Doors open at seven, the music begins at half past, and the last lantern is put out at nine.',
      '一連三星期，圓形大堂掛起二百盞燈籠。晚上七時入場，七時半音樂響起，九時燈籠熄滅。',
      '连续三周，圆形大厅挂起两百盏灯笼。19:00 入场，19:30 音乐响起，21:00 灯笼熄灭。',
    ),
  },
  {
    daysAgo: 14, msgStatus: 'R', webViewLink: '/pages/packing-light.html',
    title: text('Two days, one small bag', '兩日行程，一個小包', '两日行程，一个小包'),
    content: text(
      'What our editors pack for a weekend away.',
      '編輯部的週末行裝清單。',
      '编辑部的周末行李清单。',
    ),
  },
  {
    daysAgo: 17, msgStatus: 'R', deeplinkUrl: 'dizeveredid://rewards',
    title: text('480 points expire soon', '480分即將到期', '480 分即将到期'),
    content: text(
      'Turn them into a reward while they last.',
      '趁到期前換領心水獎賞。',
      '趁到期前兑换心仪奖励。',
    ),
  },
]

/**
 * Returns new message objects on each call, so marking one as read leaves the templates unchanged.
 * The title and content objects are still shared with them.
 */
export function createMessages(): InboxMessage[] {
  // Taking daysAgo out keeps it from reaching the result. The rest is spread last so that it wins
  // over the defaults: the third message has index 2, becomes '7098', is dated five days back and
  // stays 'R' instead of 'U'.
  return messagesToJulian.map(({ daysAgo, ...message }, index) => ({
    vipMsgId: String(7100 - index),
    memberId: '80426173',
    msgStatus: 'U',
    sentDate: toServiceDate(dayjs().subtract(daysAgo, 'day')),
    webViewLink: null,
    deeplinkUrl: '',
    ...message,
  }))
}

/*
 * Keeps a fixed table of sample events and derives from it the sessions and enrolment states that
 * depend on the current day. The table stores day offsets instead of dates, so a sample meant to
 * be past or upcoming stays so whenever the program runs. sessionsOf turns the rows of one event
 * into dated sessions with ids, and findEventSession searches those of the whole table. The two
 * enrolment checks compare an event's window with the clock. Nothing here writes to the table or
 * caches a result, so the functions can be called in any order.
 */
import dayjs, { type Dayjs } from 'dayjs'
import { dayTime } from './mallEvents'
import { text, type LangText } from './texts'

/** A session of an event. Some places are already taken by members outside of this sample world. */
export type EventSession = {
  /**
   * Calculated from the event's id and the position of the row, so it appears nowhere in the
   * table.
   */
  id: number
  /**
   * The table's own object, not a copy: the sessions of one event share it, and a change made
   * through one would show in the others.
   */
  event: MemberEvent
  begin: Dayjs
  end: Dayjs
  places: number
  /**
   * Never more than the places in the sample rows. Equal numbers mean a full session, as with 6 of
   * 6 for event 3005.
   */
  taken: number
}

/**
 * The day is counted from today and may be negative: -6 is six days ago. Both times belong to that
 * one day, so a row cannot describe a session that runs past midnight.
 */
type SessionRow = [inDays: number, begin: string, end: string, places: number, taken: number]

/** An event that members join, for points or for free. */
export type MemberEvent = {
  id: number
  /** 0 for an event in several malls. */
  mallId: number
  /** The malls of an event in several malls. */
  mallIds?: number[]
  /** The key of the shop or restaurant that hosts it. */
  brand?: string
  /**
   * Either true or absent, so a list can test it without comparing with false.
   */
  isRecommended?: true
  /** The path of a picture. */
  picture: string
  name: LangText
  description: LangText
  terms: LangText
  /** The price for each person. */
  points: number | null
  /**
   * Null for event 3008, so check for it before comparing a number of persons with it.
   */
  mostPersons: number | null
  /** Whether each person gets a code. Otherwise, members scan the mall's code. */
  hasTickets: boolean
  /** The days of the enrolment, relative to today. */
  enrolDays: [first: number, last: number]
  /**
   * The order matters, because the position of a row becomes part of the session's id. Add new
   * rows at the end: one put in front would give the later sessions other ids.
   */
  sessions: SessionRow[]
}

/**
 * Shared by the events without terms, since the field is required and cannot simply be left out.
 */
const noTerms = text('', '', '')

// prettier-ignore
export const memberEvents: readonly MemberEvent[] = [
  {
    id: 3001, mallId: 37, brand: 'clay-assembly', isRecommended: true, picture: 'rewards/ceramic-workshop', points: 600, mostPersons: 4, hasTickets: true,
    name: text('Potter’s Wheel Workshop', '拉坯陶藝班', '拉坯陶艺班'),
    description: text(
      'Throw your first bowl. We glaze and fire it, and you collect it two weeks later. Aprons and clay are there; bring a towel.',
      '親手拉出第一隻碗，由我們上釉燒製，兩星期後取回。場內備有圍裙及陶泥，請自備毛巾。',
      '亲手拉出第一只碗，由我们上釉烧制，两周后取回。现场备有围裙和陶泥，请自带毛巾。',
    ),
    terms: text(
      'For members aged 12 or above. Points are deducted once for each person and cannot be returned. Please arrive ten minutes early.',
      '適合12歲或以上會員。積分按人數扣除，恕不退還。請提早十分鐘到場。',
      '适合 12 岁及以上会员。积分按人数扣除，恕不退还。请提前十分钟到场。',
    ),
    enrolDays: [-12, 11],
    sessions: [[12, '15:00', '17:00', 8, 5], [13, '11:00', '13:00', 8, 8], [13, '15:00', '17:00', 8, 2], [19, '15:00', '17:00', 8, 0]],
  },
  {
    id: 3002, mallId: 5, brand: 'maison-orle', isRecommended: true, picture: 'events/little-chefs', points: 300, mostPersons: 2, hasTickets: true,
    name: text('Little Chefs', '小廚師烘焙班', '小厨师烘焙班'),
    description: text(
      'Children bake a dozen cupcakes, decorate them and take them home in a tin.',
      '小朋友親手焗製並裝飾一打杯子蛋糕，再以鐵盒帶回家。',
      '小朋友亲手烤制并装饰一打纸杯蛋糕，再装进铁盒带回家。',
    ),
    terms: text(
      'Each ticket admits one person. Children under eight bake with an adult. The tins are handed out at the end of the session.',
      '每張門票限一人使用。八歲以下小朋友須由成人陪同。鐵盒於活動完結時派發。',
      '每张门票限一人使用。八岁以下儿童须由成人陪同。铁盒在活动结束时发放。',
    ),
    enrolDays: [-20, 6],
    sessions: [[7, '10:30', '12:00', 12, 4]],
  },
  {
    id: 3003, mallId: 5, picture: 'events/sunrise-yoga', points: null, mostPersons: 2, hasTickets: false,
    name: text('Yoga under the Glass Roof', '天幕下的瑜伽', '穹顶下的瑜伽'),
    description: text(
      'The mall is still closed, the light is soft, and the atrium is yours. All levels are welcome.',
      '商場尚未開門，晨光柔和，整個中庭只屬於您。任何程度均可參加。',
      '商场还没开门，晨光柔和，整个中庭都属于您。任何水平都可以参加。',
    ),
    terms: text(
      'Scan the code at the entrance to check in.',
      '到場後請掃描入口處的二維碼登記。',
      '到场后请扫描入口处的二维码签到。',
    ),
    enrolDays: [-9, 30],
    sessions: [[1, '07:30', '08:30', 20, 11], [8, '07:30', '08:30', 20, 6], [15, '07:30', '08:30', 20, 3], [22, '07:30', '08:30', 20, 0], [29, '07:30', '08:30', 20, 0]],
  },
  {
    id: 3004, mallId: 8, brand: 'oat-and-ember', picture: 'rewards/latte-workshop', points: 400, mostPersons: 2, hasTickets: true,
    name: text('Coffee Workshop', '手沖咖啡班', '手冲咖啡班'),
    description: text(
      'Grind, pour, taste: three beans and three ways to brew them.',
      '磨豆、注水、細味：三款咖啡豆，三種沖煮方法。',
      '磨豆、注水、品尝：三款咖啡豆，三种冲煮方法。',
    ),
    terms: noTerms,
    enrolDays: [4, 17],
    sessions: [[18, '19:00', '20:30', 10, 0]],
  },
  {
    id: 3005, mallId: 2, brand: 'jade-kettle', picture: 'events/tea-tasting', points: 500, mostPersons: 2, hasTickets: true,
    name: text('Old Teas, Rarely Poured', '陳年茶品鑑', '陈年茶品鉴'),
    description: text(
      'Four teas that are older than most of our guests.',
      '四款老茶，年紀比大部分來賓還要大。',
      '四款老茶，年纪比大多数来宾还大。',
    ),
    terms: text(
      'For members aged 18 or above.',
      '適合18歲或以上會員。',
      '适合 18 岁及以上会员。',
    ),
    enrolDays: [-25, 9],
    sessions: [[10, '15:00', '16:30', 6, 6], [10, '17:30', '19:00', 6, 6]],
  },
  {
    id: 3006, mallId: 23, brand: 'peony-post', picture: 'rewards/wreath-workshop', points: 800, mostPersons: 2, hasTickets: true,
    name: text('Flower Wreath Workshop', '花環工作坊', '花环工作坊'),
    description: text(
      'Dried flowers, fresh leaves and a ring of willow, with a view of the harbour.',
      '乾花、鮮葉與柳條圈，對着海港編織花環。',
      '干花、鲜叶和柳条圈，对着海港编花环。',
    ),
    terms: noTerms,
    enrolDays: [-30, -1],
    sessions: [[2, '14:00', '16:00', 10, 7]],
  },
  {
    id: 3007, mallId: 0, mallIds: [21, 34], picture: 'events/rooftop-film-night', points: null, mostPersons: 4, hasTickets: true,
    name: text('Members’ Film Preview', '會員優先場', '会员点映场'),
    description: text(
      'Overtake, a week before everybody else sees it. Your ticket counts at Vesk and at Orba.',
      '搶先一星期欣賞《超車》，門票適用於維仕及奧柏。',
      '抢先一周观看《超车》，门票在维仕和奥柏均可使用。',
    ),
    terms: noTerms,
    enrolDays: [-3, 5],
    sessions: [[6, '19:30', '21:30', 80, 80], [7, '14:00', '16:00', 80, 33]],
  },
  {
    id: 3008, mallId: 23, brand: 'petit-coquillage', picture: 'events/harbour-jazz', points: 7000, mostPersons: null, hasTickets: true,
    name: text('Dinner by the Stage', '台前晚宴', '台前晚宴'),
    description: text(
      'Five courses by Petit Coquillage and a table next to the piano.',
      '小貝殼餐館五道菜晚餐，座位就在鋼琴旁。',
      '小贝壳餐馆五道菜晚餐，座位就在钢琴旁。',
    ),
    terms: text(
      'Drinks are not included.',
      '不包括飲品。',
      '不含饮品。',
    ),
    enrolDays: [-7, 25],
    sessions: [[26, '19:00', '22:00', 24, 9], [27, '19:00', '22:00', 24, 2]],
  },
  {
    // These two are in the past, but still in the list of the member's own events.
    id: 3009, mallId: 17, picture: 'rewards/baking-workshop', points: null, mostPersons: 2, hasTickets: true,
    name: text('Baking Workshop', '蛋糕烘焙班', '蛋糕烘焙班'),
    description: text(
      'A sponge that rises, and the three reasons why others don’t.',
      '焗出鬆軟海綿蛋糕，並拆解失敗的三大原因。',
      '烤出松软的海绵蛋糕，并拆解失败的三大原因。',
    ),
    terms: noTerms,
    enrolDays: [-50, -22],
    sessions: [[-20, '14:00', '16:00', 10, 8]],
  },
  {
    id: 3010, mallId: 8, picture: 'events/calligraphy-hour', points: null, mostPersons: 1, hasTickets: false,
    name: text('Seals Cut in Stone', '石章篆刻班', '石章篆刻班'),
    description: text(
      'Cut your name into soapstone and stamp it on your first letter.',
      '以青田石刻上您的名字，蓋在第一封信上。',
      '用青田石刻上您的名字，盖在第一封信上。',
    ),
    terms: noTerms,
    enrolDays: [-40, -7],
    sessions: [[-6, '18:30', '20:00', 12, 10]],
  },
]

/**
 * Builds new objects on each call, with dates worked out from the current day. Compare sessions by
 * id, not by identity; the id stays the same from day to day while the dates move on.
 */
export function sessionsOf(event: MemberEvent): EventSession[] {
  // The third row of event 3001, [13, '15:00', '17:00', 8, 2], has index 2 and becomes session
  // 30012, in 13 days, with 2 of 8 places taken. The factor 10 leaves room for ten rows: an
  // eleventh would get 30020, which is the first session of event 3002.
  return event.sessions.map(([inDays, begin, end, places, taken], index) => ({
    id: event.id * 10 + index,
    event,
    begin: dayTime(inDays, begin),
    end: dayTime(inDays, end),
    places,
    taken,
  }))
}

/**
 * Rebuilds the sessions of every event and compares their ids, so no part of the id has to be
 * taken apart. Null or an unknown id matches nothing and gives undefined.
 */
export function findEventSession(sessionId: number | null): EventSession | undefined {
  return memberEvents.flatMap(sessionsOf).find(({ id }) => id === sessionId)
}

/**
 * Returns the object of the table itself. Null equals no numeric id, so it ends in undefined like
 * an unknown id.
 */
export function findEvent(eventId: number | null): MemberEvent | undefined {
  return memberEvents.find(({ id }) => id === eventId)
}

/**
 * Looks only at the event's window, not at places or session dates: event 3005 is open although
 * both of its sessions are full. Callers have to check the places themselves.
 */
export function isEnrolmentOpen({ enrolDays: [first, last] }: MemberEvent): boolean {
  // Enrolment starts at ten in the morning of the first day and lasts until late on the last. For
  // [-12, 11] it began twelve days ago and ends eleven days from now.
  const [begin, end] = [dayTime(first, '10:00'), dayTime(last, '23:59')]
  // Both comparisons are strict, so the exact moments of begin and end do not count as open.
  return dayjs().isAfter(begin) && dayjs().isBefore(end)
}

/**
 * Tells a window that has passed from one that has not begun, which isEnrolmentOpen alone cannot:
 * both are false for event 3004, which opens in four days. Event 3006 is over since yesterday,
 * although its session is still two days ahead.
 */
export function isEnrolmentOver({ enrolDays: [, last] }: MemberEvent): boolean {
  return dayjs().isAfter(dayTime(last, '23:59'))
}

/*
 * Lists the free events and those that members join with points, and works out when one begins.
 * The lists hold no dates, just an offset in days and a time of day, which `beginningOf` turns
 * into a moment when it is called, so the data does not go out of date. The `MallEvent` here is
 * another type than the one in `mallEvents.ts`, which holds finished dates and an end.
 */
import dayjs, { type Dayjs } from 'dayjs'
import { text, type LangText } from './texts'

/** An event at a mall. */
export type MallEvent = {
  id: number
  mallId: number
  /** A picture of `events/` or `rewards/`. */
  picture: string
  name: LangText
  description: LangText
  /** Days from now until it takes place. */
  inDays: number
  /** "HH:mm" */
  time: string
}

/**
 * For `inDays: 9` and `14:00`, the result is 14:00 on the ninth day from today, in the time zone
 * of the process.
 */
export function beginningOf({ inDays, time }: MallEvent): Dayjs {
  const [hour = 0, minute = 0] = time.split(':').map(Number)
  // `startOf('day')` clears the seconds and milliseconds of the current time, which `hour` and
  // `minute` would leave in place.
  return dayjs().add(inDays, 'day').startOf('day').hour(hour).minute(minute)
}

/** Free for everybody. */
export const mallEvents: readonly MallEvent[] = [
  {
    id: 5301,
    mallId: 5,
    picture: 'events/lantern-workshop',
    name: text('Lantern Making for Children', '兒童燈籠工作坊', '儿童灯笼工作坊'),
    description: text(
      'Fold, glue and light a paper lantern. For children from four, with an adult.',
      '摺紙、黏貼、點亮，親手做一個紙燈籠。適合四歲或以上小朋友，須由成人陪同。',
      '折纸、粘贴、点亮，亲手做一盏纸灯笼。适合四岁及以上儿童，须由成人陪同。',
    ),
    inDays: 9,
    time: '14:00',
  },
  {
    id: 5302,
    mallId: 5,
    picture: 'events/weekend-book-fair',
    name: text('Weekend Book Fair', '週末書市', '周末书市'),
    description: text(
      'Second-hand books around the atrium, and readings at four.',
      '中庭二手書市集，下午四時有朗讀環節。',
      '中庭二手书市集，16:00 有朗读活动。',
    ),
    inDays: 16,
    time: '11:00',
  },
  {
    id: 23301,
    mallId: 23,
    picture: 'events/harbour-jazz',
    name: text('Harbour Jazz Night', '海港爵士夜', '海港爵士夜'),
    description: text(
      'A trio plays by the tall windows until the last ferry.',
      '三重奏在落地窗前演奏，直到尾班渡輪開出。',
      '三重奏在落地窗前演奏，直到末班渡轮启航。',
    ),
    inDays: 5,
    time: '20:00',
  },
]

/** Members join these with points, at one of several times. */
export type MemberEvent = MallEvent & { points: number; places: number }

/**
 * `beginningOf` takes these too, as `MemberEvent` only adds `points` and `places`.
 */
export const memberEvents: readonly MemberEvent[] = [
  {
    id: 3001,
    mallId: 37,
    picture: 'rewards/ceramic-workshop',
    name: text('Potter’s Wheel Workshop', '拉坯陶藝班', '拉坯陶艺班'),
    description: text(
      'Throw your first bowl. We glaze and fire it, and you collect it two weeks later.',
      '親手拉出第一隻碗，由我們上釉燒製，兩星期後取回。',
      '亲手拉出第一只碗，由我们上釉烧制，两周后取回。',
    ),
    inDays: 12,
    time: '15:00',
    points: 600,
    places: 8,
  },
  {
    id: 3002,
    mallId: 5,
    picture: 'events/little-chefs',
    name: text('Little Chefs', '小廚師烘焙班', '小厨师烘焙班'),
    description: text(
      'Children bake ginger biscuits and take them home in a tin.',
      '小朋友親手焗製薑餅，再以鐵盒帶回家。',
      '小朋友亲手烤制姜饼，再装进铁盒带回家。',
    ),
    inDays: 7,
    time: '10:30',
    points: 300,
    places: 12,
  },
]

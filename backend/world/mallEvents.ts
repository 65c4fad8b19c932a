/*
 * Turns a short list of tours into the public events of the malls. Each tour describes an event
 * once and names its stops; `listMallEvents` makes one event of every stop, and `dayTime` converts
 * its offset and time of day into a moment. Nothing is kept between calls, so the dates move on
 * with each day, whereas the ids stay the same as long as the tours keep their order. The result
 * follows the order of the tours and their stops, not that of the dates, so whoever needs it by
 * date has to sort it.
 */
import dayjs, { type Dayjs } from 'dayjs'
import { text, type LangText } from './texts'

/** A public event in one of the malls. */
export type MallEvent = {
  id: number
  mallId: number
  /** The path of a picture. */
  picture: string
  name: LangText
  description: LangText
  /**
   * On the first day. With the present stops, this is tomorrow at the earliest, so none of the
   * events has begun yet.
   */
  begin: Dayjs
  /**
   * On the last day. For an event of several days, the span from `begin` to `end` includes the
   * nights, as the daily hours are not passed on.
   */
  end: Dayjs
  /**
   * Midnight at the start of a day, at least 35 days before the day of the event.
   */
  announced: Dayjs
}

/** An event that takes place in several malls, one after another. */
type Tour = {
  picture: string
  /** "HH:mm" */
  times: [begin: string, end: string]
  /** The number of days in each mall; 1 by default. */
  days?: number
  /**
   * `inDays` counts from today, not from the stop before, and the stops need not be in order of
   * time. A mall may appear only once in a tour, since a second stop there would get the same id.
   */
  stops: [mallId: number, inDays: number][]
  name: LangText
  description: LangText
}

// prettier-ignore
const tours: readonly Tour[] = [
  {
    picture: 'events/lantern-workshop', times: ['14:00', '16:00'], stops: [[5, 9], [2, 16], [17, 23]],
    name: text('Lantern Making for Children', '兒童燈籠工作坊', '儿童灯笼工作坊'),
    description: text(
      'Fold, glue and light a paper lantern. For children from four, with an adult.',
      '摺紙、黏貼、點亮，親手做一個紙燈籠。適合四歲或以上小朋友，須由成人陪同。',
      '折纸、粘贴、点亮，亲手做一盏纸灯笼。适合四岁及以上儿童，须由成人陪同。',
    ),
  },
  {
    picture: 'events/weekend-book-fair', times: ['11:00', '19:00'], days: 3, stops: [[5, 12], [12, 5], [23, 26]],
    name: text('Weekend Book Fair', '週末書市', '周末书市'),
    description: text(
      'Second-hand books in Chinese and English, and readings at four.',
      '中英文二手書市集，下午四時有朗讀環節。',
      '中英文二手书市集，16:00 有朗读活动。',
    ),
  },
  {
    picture: 'events/harbour-jazz', times: ['20:00', '22:30'], stops: [[23, 5], [2, 12], [34, 19]],
    name: text('Harbour Jazz Night', '海港爵士夜', '海港爵士夜'),
    description: text(
      'Piano, guitar and drums, two sets, and seats for whoever comes first.',
      '鋼琴、結他與鼓，兩節演出，座位先到先得。',
      '钢琴、吉他与鼓，两场演出，座位先到先得。',
    ),
  },
  {
    picture: 'events/tea-tasting', times: ['15:00', '16:30'], stops: [[2, 3], [8, 10], [5, 24]],
    name: text('Six Teas, One Table', '六茶同席', '六茶同席'),
    description: text(
      'From white to black in six small cups, poured by Jade Kettle.',
      '由白茶到紅茶，玉壺茶莊為您斟上六小杯。',
      '从白茶到红茶，玉壶茶庄为您斟上六小杯。',
    ),
  },
  {
    picture: 'events/calligraphy-hour', times: ['17:00', '18:00'], stops: [[8, 4], [12, 18], [29, 11]],
    name: text('Ink and Brush Hour', '水墨時光', '水墨时光'),
    description: text(
      'A calligrapher guides your brush through eight strokes. Paper and ink are there.',
      '由書法家帶您練習八種筆畫，紙墨齊備。',
      '书法家带您练习八种笔画，纸墨齐备。',
    ),
  },
  {
    picture: 'events/rooftop-film-night', times: ['19:30', '21:30'], stops: [[9, 6], [21, 13], [31, 20]],
    name: text('Rooftop Film Night', '天台電影夜', '天台电影夜'),
    description: text(
      'Deck chairs, a big screen and a film for the whole family. Bring a blanket.',
      '躺椅、大銀幕，一齣合家歡電影。記得帶毛毯。',
      '躺椅、大银幕，一部适合全家的电影。记得带条毯子。',
    ),
  },
  {
    picture: 'events/rooftop-stargazing', times: ['20:00', '21:30'], stops: [[9, 15], [29, 8], [37, 22]],
    name: text('Stargazing on the Roof', '天台觀星', '天台观星'),
    description: text(
      'Three telescopes and an astronomer. On cloudy nights we show the sky indoors.',
      '三座望遠鏡，天文導師講解。如遇多雲，移師室內看星空投影。',
      '三台望远镜，天文老师讲解。多云时改在室内看星空投影。',
    ),
  },
  {
    picture: 'events/sunrise-yoga', times: ['06:45', '07:45'], stops: [[23, 2], [9, 9], [5, 17]],
    name: text('Sunrise Yoga', '日出瑜伽', '日出瑜伽'),
    description: text(
      'An hour of slow stretches before the shops open. Mats are provided.',
      '商店開門前，來一小時慢伸展。場內備有瑜伽墊。',
      '店铺开门前，来一小时慢拉伸。现场备有瑜伽垫。',
    ),
  },
  {
    picture: 'events/ice-rink-hour', times: ['10:00', '11:00'], stops: [[34, 7], [21, 21], [17, 14]],
    name: text('Family Hour on the Ice', '親子溜冰時段', '亲子溜冰时段'),
    description: text(
      'The rink belongs to families for an hour. Skates from size 25 can be borrowed.',
      '溜冰場開放一小時予家庭專用，可借用25號或以上冰鞋。',
      '溜冰场专门为家庭开放一小时，可借用 25 码以上冰鞋。',
    ),
  },
  {
    picture: 'events/little-chefs', times: ['11:00', '12:00'], stops: [[17, 4], [37, 11], [40, 25]],
    name: text('Decorate a Cupcake', '杯子蛋糕裝飾', '装饰纸杯蛋糕'),
    description: text(
      'Icing in five colours and more sprinkles than anybody needs. For children from three.',
      '五色糖霜，彩糖任撒。適合三歲或以上小朋友。',
      '五色糖霜，彩糖随便撒。适合三岁及以上儿童。',
    ),
  },
  {
    picture: 'offers/art-month', times: ['10:00', '22:00'], days: 14, stops: [[5, 1], [8, 16], [29, 31]],
    name: text('Sculptures in the Atrium', '中庭雕塑展', '中庭雕塑展'),
    description: text(
      'Twelve works by young artists of the city. Guided tours on Saturdays at three.',
      '展出本地年輕藝術家十二件作品，逢星期六下午三時設導賞。',
      '展出本地年轻艺术家的十二件作品，每周六 15:00 有导览。',
    ),
  },
  {
    picture: 'articles/five-kilometres-by-the-water', times: ['07:00', '08:30'], stops: [[23, 16], [40, 10], [2, 30]],
    name: text('Five Kilometres by the Water', '海濱五公里', '海滨五公里'),
    description: text(
      'An easy run along the harbour with Stride Harbour. Breakfast is waiting at the end.',
      '與海步運動沿海濱輕鬆跑，終點備有早餐。',
      '和海步运动一起沿海滨轻松跑，终点备有早餐。',
    ),
  },
  {
    picture: 'rewards/wooden-train', times: ['13:00', '18:00'], days: 2, stops: [[34, 14], [9, 20], [5, 32]],
    name: text('Toy Swap', '玩具交換日', '玩具交换日'),
    description: text(
      'Bring a toy that has been loved, take another one home. Tinker & Top mends what is loose.',
      '帶一件心愛的舊玩具來，換一件回家。陀螺玩具即場免費維修。',
      '带一件心爱的旧玩具来，换一件回家。陀螺玩具现场免费维修。',
    ),
  },
  {
    picture: 'rewards/succulent-trio', times: ['12:00', '17:00'], days: 2, stops: [[37, 3], [12, 27], [31, 12]],
    name: text('Plant Clinic', '植物診所', '植物诊所'),
    description: text(
      'Yellow leaves, no flowers? Bring the patient along; the gardeners of Peony Post have a look.',
      '葉黃了、不開花？帶植物來，芍藥花舍的園藝師為您診斷。',
      '叶子黄了、不开花？带上植物来，芍药花舍的园艺师帮您看看。',
    ),
  },
  {
    picture: 'articles/clay-by-hand', times: ['14:00', '19:00'], days: 2, stops: [[37, 18], [8, 25], [21, 6]],
    name: text('Potters’ Market', '陶藝市集', '陶艺市集'),
    description: text(
      'Twenty studios, one long table, and a wheel for those who want to try.',
      '二十間工作室，一張長桌，還有拉坯機讓您一試。',
      '二十家工作室，一张长桌，还有拉坯机可以试手。',
    ),
  },
]

/** The dates are relative to today, so that there are always some events. */
export function listMallEvents(): MallEvent[] {
  // The position in `tours` goes into the ids and the announcements, so new tours belong at the
  // end; inserting one earlier would change the ids of those after it.
  return tours.flatMap(({ picture, times, days = 1, stops, name, description }, index) =>
    stops.map(([mallId, inDays]) => {
      // The last day is the first plus `days - 1`: the book fair of three days that starts in 5
      // days at 11:00 ends in 7 days at 19:00. For a single day, a closing time after midnight
      // would put the end before the beginning.
      const [begin, end] = [dayTime(inDays, times[0]), dayTime(inDays + days - 1, times[1])]
      // The lead grows by a day with each tour: the book fair, at index 1, is announced 36 days
      // ahead. No stop is more than 32 days away, so every event has already been announced.
      const announced = begin.startOf('day').subtract(35 + index, 'day')
      // The first tour gets 5 * 1000 + 301 + 0 = 5301 at mall 5, and the second one 5302.
      const id = mallId * 1000 + 301 + index
      return { id, mallId, picture, name, description, begin, end, announced }
    }),
  )
}

/** A time of day ("HH:mm") in a number of days. */
export function dayTime(inDays: number, time: string): Dayjs {
  const [hour = 0, minute = 0] = time.split(':').map(Number)
  // Starting from midnight removes the current seconds, so two calls for the same day and time
  // give equal moments.
  return dayjs().add(inDays, 'day').startOf('day').hour(hour).minute(minute)
}

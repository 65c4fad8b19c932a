/*
 * Holds the texts, pictures and links of the app's articles as fixed data, without any logic or
 * dates. Each entry calls `text` for its title and paragraphs, so every language travels with the
 * article and the choice between them is left to the code that reads the list. Topics and link
 * targets are plain numbers and strings, which the compiler cannot check: an entry whose target is
 * renamed still compiles. Two of the pictures are shared with tours in `mallEvents.ts`.
 */
import { text, type LangText } from './texts'

/**
 * No field is optional, so an article without a picture or a link cannot be written down without
 * changing this type. A picture is a bare name without its folder, unlike in `mallEvents.ts`,
 * where the folder is part of the value: `clay-by-hand` here is `articles/clay-by-hand` there.
 */
export type Article = {
  /**
   * Written out by hand instead of being derived from the position, so that entries can be
   * inserted or moved without renumbering the others. The ids run from 101 to 108 and have to stay
   * unique.
   */
  id: number
  /** One of the topics that members can choose. */
  topicId: number
  /** A picture of `articles/`. */
  picture: string
  /**
   * Made by `text`, whose arguments are in the order `en`, `tc`, `sc`. As they are all strings,
   * swapped ones would compile and be noticed only when somebody reads them.
   */
  title: LangText
  /**
   * One `LangText` for each paragraph rather than one list for each language, so the languages
   * cannot differ in their number of paragraphs. The order is the order of reading; the entries
   * have one or two.
   */
  paragraphs: LangText[]
  /** The target of the last line: a link of the app or of a page. */
  more: string
}

// prettier-ignore
export const articles: readonly Article[] = [
  {
    id: 101, topicId: 1, picture: 'five-quiet-corners', more: 'dizeveredid://feature/41',
    title: text(
      'Five quiet corners for a long, slow coffee',
      '五個靜謐角落，慢慢喝一杯咖啡',
      '五个静谧角落，慢慢喝一杯咖啡',
    ),
    paragraphs: [
      text(
        'The best seat in Solane Place is behind the second pillar of the terrace, where the light comes in from the left and nobody asks for the chair.',
        '晴嵐坊最好的座位，在平台第二根柱後：日光從左邊灑進來，也沒有人來借椅子。',
        '晴岚坊最好的座位在露台第二根柱子后面：阳光从左边照进来，也没有人来借椅子。',
      ),
      text(
        'Mirello has two window tables above the park, Nimbra a bench under its paper clouds, Lumen Yard a stool next to the oven, and Harlune Quay the whole harbour.',
        '覓里有兩張俯瞰公園的窗邊枱，凝雲的紙雲下有長椅，流明倉的焗爐旁有高凳，而海弦灣有整個海港。',
        '觅里有两张俯瞰公园的窗边桌，凝云的纸云下有长椅，流明仓的烤炉旁有高凳，而海弦湾有整片海港。',
      ),
    ],
  },
  {
    id: 102, topicId: 7, picture: 'clay-by-hand', more: 'dizeveredid://feature/42',
    title: text(
      'Clay, shaped by hand: three studios to visit this weekend',
      '親手捏出的器皿：本週末值得一訪的三間陶藝工作室',
      '亲手捏出的器皿：本周末值得一访的三间陶艺工作室',
    ),
    paragraphs: [
      text(
        'Nobody’s first bowl is round. That is why the potters of Clay Assembly keep theirs on the top shelf, for everybody to see.',
        '沒有人的第一隻碗是圓的。聚陶的陶藝家把自己的處女作放在最高一格，讓大家看個清楚。',
        '没有人的第一只碗是圆的。聚陶的陶艺家把自己的第一件作品放在最高一层，让大家看个清楚。',
      ),
      text(
        'You can sit down at the wheel in Lumen Yard, Mirello and Nimbra. Wear something that you don’t mind washing.',
        '流明倉、覓里與凝雲均設有拉坯機，歡迎即場一試。記得穿不怕弄髒的衣服。',
        '流明仓、觅里和凝云都有拉坯机，欢迎现场体验。记得穿不怕弄脏的衣服。',
      ),
    ],
  },
  {
    id: 103, topicId: 4, picture: 'plants-for-small-flats', more: 'dizeveredid://rewards/0/GG1006',
    title: text('Plants for small flats', '小單位，大綠意', '小户型，大绿意'),
    paragraphs: [
      text(
        'A plant needs less room than a chair, and asks for less. Hang one where the curtain ends, and put one where the fridge hums.',
        '一盆植物佔的地方比椅子少，要求也更少。窗簾旁掛一盆，雪櫃頂放一盆。',
        '一盆植物占的地方比椅子少，要求也更少。窗帘旁挂一盆，冰箱顶上放一盆。',
      ),
      text(
        'Succulents forgive a holiday. Ferns like the bathroom. Orchids do best when you forget about them.',
        '多肉植物不怕您去旅行，蕨類喜歡浴室，蘭花則愈忘記它愈開得好。',
        '多肉植物不怕您去旅行，蕨类喜欢浴室，兰花则越不管它开得越好。',
      ),
    ],
  },
  {
    id: 104, topicId: 6, picture: 'packing-light', more: 'dizeveredid://rewards/0/CC2011',
    title: text('Two days, one small bag', '兩日行程，一個小包', '两日行程，一个小包'),
    paragraphs: [
      text(
        'Lay everything out on the bed. Now put half of it back. What is left fits under the seat in front of you.',
        '把所有東西攤在床上，再放回一半。剩下的，剛好放得進前座底下。',
        '把所有东西摊在床上，再放回一半。剩下的刚好塞进前排座位底下。',
      ),
      text(
        'One pair of shoes on your feet, one shirt to change, and a book that you would not mind leaving behind.',
        '腳上一對鞋，替換一件恤衫，再加一本留在旅館也不可惜的書。',
        '脚上一双鞋，一件换洗衬衫，再加一本留在旅馆也不可惜的书。',
      ),
    ],
  },
  {
    id: 105, topicId: 6, picture: 'harbour-in-an-afternoon', more: '/pages/malls/harlune-quay/transport.html',
    title: text('The harbour in one afternoon', '一個下午遊海港', '一个下午游海港'),
    paragraphs: [
      text(
        'Start at two with the ferry, since the light is behind you. Walk along the water to Harlune Quay and sit down before everybody else does.',
        '下午2時乘渡輪出發，陽光正好在身後。沿海濱走到海弦灣，趁人潮未到先坐下來。',
        '14:00 乘渡轮出发，阳光正好在身后。沿着海滨走到海弦湾，趁人还不多先坐下来。',
      ),
    ],
  },
  {
    id: 106, topicId: 1, picture: 'know-your-noodles', more: 'dizeveredid://rewards/0/CC2001',
    title: text('Know your noodles: five bowls to try', '五碗麵，五種風味', '五碗面，五种风味'),
    paragraphs: [
      text(
        'Thin ones for clear soup, thick ones for a broth that has cooked all night. At Kumori Noodle Bar you may ask for them harder or softer.',
        '幼麵配清湯，粗麵配熬煮一夜的濃湯。在雲森拉麵，軟硬度隨您選擇。',
        '细面配清汤，粗面配熬了一夜的浓汤。在云森拉面，软硬可以自己选。',
      ),
    ],
  },
  {
    id: 107, topicId: 8, picture: 'five-kilometres-by-the-water', more: 'dizeveredid://rewards/0/GG1010',
    title: text('Five kilometres by the water', '海濱五公里', '海滨五公里'),
    paragraphs: [
      text(
        'Run the first two so slowly that you can talk. The third is flat, the fourth has the wind, and the fifth ends at a bakery.',
        '首兩公里慢慢跑，還能聊天就對了。第三公里平坦，第四公里順風，第五公里終點是麵包店。',
        '前两公里慢慢跑，还能聊天就对了。第三公里平坦，第四公里顺风，第五公里的终点是面包店。',
      ),
    ],
  },
  {
    id: 108, topicId: 3, picture: 'summer-skin', more: '/pages/malls/mirello/services.html',
    title: text('Kinder to your skin in summer', '夏日護膚小貼士', '夏日护肤小贴士'),
    paragraphs: [
      text(
        'Less of everything, and more often. Wash with cool water, and put the sunscreen next to the keys.',
        '護膚品少塗一點、勤塗一點。以涼水洗面，把防曬放在鎖匙旁邊。',
        '护肤品少涂一点、勤涂一点。用凉水洗脸，把防晒放在钥匙旁边。',
      ),
    ],
  },
]

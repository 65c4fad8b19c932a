import type { LangText } from './texts'

export type Film = {
  /** Names the film's poster, and stands for it in addresses. */
  id: string
  title: LangText
  minutes: number
  rating: string
  language: LangText
  /** Days from its opening to today; the last ones are yet to open. */
  openedDaysAgo: number
}

const english: LangText = { en: 'English', tc: '英語', sc: '英语' }
const cantonese: LangText = { en: 'Cantonese', tc: '粵語', sc: '粤语' }
const mandarin: LangText = { en: 'Mandarin', tc: '國語', sc: '普通话' }

export const films: readonly Film[] = [
  {
    id: 'last-orbit',
    title: { en: 'The Last Orbit', tc: '最後軌道', sc: '最后轨道' },
    minutes: 128,
    rating: 'IIA',
    language: english,
    openedDaysAgo: 16,
  },
  {
    id: 'two-umbrellas',
    title: { en: 'Two Umbrellas', tc: '兩把傘', sc: '两把伞' },
    minutes: 104,
    rating: 'I',
    language: cantonese,
    openedDaysAgo: 9,
  },
  {
    id: 'night-ferry',
    title: { en: 'The Night Ferry', tc: '夜渡', sc: '夜渡' },
    minutes: 117,
    rating: 'IIB',
    language: cantonese,
    openedDaysAgo: 2,
  },
  {
    id: 'the-whale-above-the-city',
    title: { en: 'The Whale above the City', tc: '城上鯨', sc: '城上鲸' },
    minutes: 92,
    rating: 'I',
    language: cantonese,
    openedDaysAgo: 23,
  },
  {
    id: 'bamboo-and-steel',
    title: { en: 'Bamboo and Steel', tc: '竹影寒鋒', sc: '竹影寒锋' },
    minutes: 121,
    rating: 'IIA',
    language: mandarin,
    openedDaysAgo: 9,
  },
  {
    id: 'heron-hill',
    title: { en: 'Heron Hill', tc: '鷺山大宅', sc: '鹭山大宅' },
    minutes: 99,
    rating: 'IIB',
    language: english,
    openedDaysAgo: 30,
  },
  {
    id: 'overtake',
    title: { en: 'Overtake', tc: '超車', sc: '超车' },
    minutes: 110,
    rating: 'IIA',
    language: english,
    openedDaysAgo: -5,
  },
]

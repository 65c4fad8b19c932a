import type { Translation } from './translation'

export type Salutation = Readonly<{
  name: string
  /** The title code of the member service, a number as text. */
  value: string
  key: string
}>

const monthNumbers = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12]
const chineseMonths = monthNumbers.map(month => `${month}月`)

const chineseSalutations: readonly Salutation[] = [
  { name: '先生', value: '1', key: 'MR' },
  { name: '太太', value: '3', key: 'MRS' },
  { name: '女士/小姐', value: '2', key: 'MS' },
]

/** The few keys that hold a list. */
export const lists = {
  txt_month_names: {
    en: [
      'JANUARY',
      'FEBRUARY',
      'MARCH',
      'APRIL',
      'MAY',
      'JUNE',
      'JULY',
      'AUGUST',
      'SEPTEMBER',
      'OCTOBER',
      'NOVEMBER',
      'DECEMBER',
    ],
    tc: chineseMonths,
    sc: chineseMonths,
  } satisfies Translation<readonly string[]>,
  txt_day_names: {
    en: ['SUN', 'MON', 'TUE', 'WED', 'THU', 'FRI', 'SAT'],
    tc: ['週日', '週一', '週二', '週三', '週四', '週五', '週六'],
    sc: ['周日', '周一', '周二', '周三', '周四', '周五', '周六'],
  } satisfies Translation<readonly string[]>,
  txt_salute: {
    en: [
      { name: 'MR', value: '1', key: 'MR' },
      { name: 'MRS', value: '3', key: 'MRS' },
      { name: 'MS/MISS', value: '2', key: 'MS' },
    ],
    tc: chineseSalutations,
    sc: chineseSalutations,
  } satisfies Translation<readonly Salutation[]>,
}

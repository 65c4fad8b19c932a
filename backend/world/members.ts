import dayjs from 'dayjs'
import { toServiceDate } from './dates'
import { regions } from './regions'
import type { ServiceLanguage } from './texts'
import type { World } from './world'

/** The part of a member's data that the app gets. */
type Profile = {
  memberId: string
  phonePrefix: string
  phone: string
  firstNameLang1: string
  lastNameLang1: string
  firstNameLang2: string
  lastNameLang2: string
  /** 1 MR, 2 MS/MISS, 3 MRS */
  title: number | null
  age: number | null
  birthMonth: number | null
  email: string
  country: number
  city: number | null
  district: number | null
  subDistrict: number | null
  defaultLanguage: ServiceLanguage
  memberLevelId: number
  membershipSchemeIdList: number[]
  bonusPointsBalance: { balance: number; expiryDate: string }[]
}

/** The part that only the service has. */
type Account = {
  password: string
  /** The mall where the member registered, which decides on the form of the first login. */
  fromMallId: number
  isFirstLogin: boolean
  /** How long a login is valid. */
  sessionMs: number
  /** Missing for members who have never been asked. */
  receivesPromotions?: boolean
  /** The member's favourite topics. */
  topicIds: number[]
}

export type Member = Profile & { account: Account }

/** Every sample member logs in with this password. */
const PASSWORD = 'Vantor88'

const MONTH_MS = 30 * 24 * 3600 * 1000

const defaults: Omit<Profile, 'memberId' | 'phone'> = {
  phonePrefix: '852',
  firstNameLang1: '',
  lastNameLang1: '',
  firstNameLang2: '',
  lastNameLang2: '',
  title: 1,
  age: 34,
  birthMonth: 5,
  email: '',
  country: regions.hongKong,
  city: regions.kowloon,
  district: regions.yauTsimMong,
  subDistrict: regions.tsimShaTsui,
  defaultLanguage: 'tch',
  memberLevelId: 1,
  membershipSchemeIdList: [],
  bonusPointsBalance: [],
}

/** For members who have not given any data before the first login. */
const unasked = {
  title: null,
  age: null,
  birthMonth: null,
  country: 0,
  city: null,
  district: null,
  subDistrict: null,
}

function account(differences: Partial<Account> = {}): Account {
  return {
    password: PASSWORD,
    fromMallId: 5,
    isFirstLogin: false,
    sessionMs: MONTH_MS,
    topicIds: [],
    ...differences,
  }
}

/** Points that expire at the end of this quarter or of a later one. */
function points(balance: number, quarters: number) {
  const monthsLeft = 2 - (dayjs().month() % 3)
  const lastMonth = dayjs().add(monthsLeft + quarters * 3, 'month')
  return { balance, expiryDate: toServiceDate(lastMonth.endOf('month')) }
}

/**
 * The sample members, one for each way in which a login can go. `fromMallId` decides on the form of the first
 * login.
 */
export function createMembers(): Member[] {
  return [
    {
      ...defaults,
      memberId: '80426173',
      phone: '60000001',
      firstNameLang1: 'Julian',
      lastNameLang1: 'Ho',
      firstNameLang2: '朗軒',
      lastNameLang2: '何',
      email: 'julian.ho@example.com',
      memberLevelId: 2,
      membershipSchemeIdList: [1, 3],
      bonusPointsBalance: [480, 1200, 2000, 1800, 3000, 2500, 1500].map((balance, index) =>
        points(balance, index + 1),
      ),
      account: account(),
    },
    {
      ...defaults,
      memberId: '80426202',
      phone: '60000002',
      firstNameLang1: 'Mabel',
      lastNameLang1: 'Chan',
      firstNameLang2: '美寶',
      lastNameLang2: '陳',
      title: 2,
      email: 'mabel.chan@example.com',
      account: account({ fromMallId: 1002, isFirstLogin: true }),
    },
    {
      ...defaults,
      memberId: '80426203',
      phone: '60000003',
      firstNameLang1: 'Kelvin',
      lastNameLang1: 'Lau',
      firstNameLang2: '啟文',
      lastNameLang2: '劉',
      email: 'kelvin.lau@example.com',
      account: account({ fromMallId: 5001, isFirstLogin: true }),
    },
    {
      // Registered at a counter, with few data.
      ...defaults,
      ...unasked,
      memberId: '80426204',
      phone: '60000004',
      firstNameLang1: 'Grace',
      lastNameLang1: 'Wong',
      account: account({ fromMallId: 5004, isFirstLogin: true }),
    },
    {
      ...defaults,
      memberId: '80426205',
      phone: '60000005',
      firstNameLang1: 'Oscar',
      lastNameLang1: 'Yip',
      firstNameLang2: '子康',
      lastNameLang2: '葉',
      age: null,
      account: account({ fromMallId: 5005, isFirstLogin: true }),
    },
    {
      ...defaults,
      memberId: '80426206',
      phone: '60000006',
      firstNameLang1: 'Fiona',
      lastNameLang1: 'Tse',
      firstNameLang2: '芷晴',
      lastNameLang2: '謝',
      title: 2,
      email: 'fiona.tse@example.com',
      account: account({ fromMallId: 8, isFirstLogin: true }),
    },
    {
      // Without an English name, and with a city but no district.
      ...defaults,
      memberId: '80426207',
      phone: '60000007',
      firstNameLang2: '家怡',
      lastNameLang2: '梁',
      title: 2,
      email: 'leung.kayi@example.com',
      district: null,
      subDistrict: null,
      bonusPointsBalance: [points(320, 2)],
      account: account(),
    },
    {
      // The login expires after half a minute.
      ...defaults,
      memberId: '80426209',
      phone: '60000009',
      firstNameLang1: 'Irene',
      lastNameLang1: 'Fong',
      firstNameLang2: '愛蓮',
      lastNameLang2: '方',
      title: 3,
      email: 'irene.fong@example.com',
      bonusPointsBalance: [points(1500, 3)],
      account: account({ sessionMs: 30_000 }),
    },
    {
      ...defaults,
      memberId: '80426210',
      phonePrefix: '86',
      phone: '13800000010',
      firstNameLang1: 'Xiao',
      lastNameLang1: 'Lin',
      firstNameLang2: '晓',
      lastNameLang2: '林',
      title: 2,
      email: 'lin.xiao@example.com',
      country: regions.mainlandChina,
      city: regions.shenzhen,
      district: regions.nanshan,
      subDistrict: null,
      defaultLanguage: 'sch',
      bonusPointsBalance: [points(860, 2)],
      account: account(),
    },
    {
      // A first login without a question for the names, although the English name is missing.
      ...defaults,
      memberId: '80426211',
      phone: '60000011',
      firstNameLang2: '樂兒',
      lastNameLang2: '馮',
      title: 2,
      email: 'fung.lokyi@example.com',
      account: account({ fromMallId: 1002, isFirstLogin: true }),
    },
    {
      // A first name of two words.
      ...defaults,
      memberId: '80426212',
      phone: '60000012',
      firstNameLang1: 'Mary Ann',
      lastNameLang1: 'Cheung',
      firstNameLang2: '安琪',
      lastNameLang2: '張',
      title: 3,
      email: 'maryann.cheung@example.com',
      account: account({ fromMallId: 5001, isFirstLogin: true }),
    },
    {
      // Has an unpaid parking fee.
      ...defaults,
      memberId: '80426213',
      phone: '60000013',
      firstNameLang1: 'Victor',
      lastNameLang1: 'Siu',
      firstNameLang2: '偉德',
      lastNameLang2: '蕭',
      email: 'victor.siu@example.com',
      bonusPointsBalance: [points(640, 2)],
      account: account(),
    },
  ]
}

/** The data for a login. */
export type Credentials = { phonePrefix: string; phone: string; password: string }

export const findByPhone = (
  { members }: World,
  { phonePrefix, phone }: Omit<Credentials, 'password'>,
) => members.find(member => member.phonePrefix === phonePrefix && member.phone === phone)

/** Adds a new member, with no more data than from a counter. */
export function addMember({ members }: World, { phonePrefix, phone, password }: Credentials): void {
  members.push({
    ...defaults,
    ...unasked,
    memberId: String(Number(members.at(-1)!.memberId) + 1),
    phonePrefix,
    phone,
    account: account({ password, fromMallId: 5004, isFirstLogin: true }),
  })
}

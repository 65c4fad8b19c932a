import dayjs from 'dayjs'
import { toServiceDate } from './dates'
import type { Member } from './members'
import { text, type LangText } from './texts'
import type { World } from './world'

/** 250 points are worth one point dollar. */
export const POINT_DOLLARS_FOR_A_POINT = 0.004

/**
 * The reason for a change of points: D a receipt, S and A a correction up or down. Points were spent on: C a
 * coupon, G a gift, R free parking, T an event, M Point Dollars, N a reward that also costs cash. E: points
 * have expired.
 */
export type PointAction = 'D' | 'S' | 'A' | 'C' | 'G' | 'R' | 'T' | 'M' | 'N' | 'E'

export type PointMovement = {
  memberId: string
  action: PointAction
  /** Negative if points were subtracted. */
  points: number
  date: string
  /** 0 if there is no mall. */
  mallId: number
  title: LangText | null
}

type Row = [daysAgo: number, PointAction, points: number, mallId: number, title?: LangText]

// prettier-ignore
const movementsOfJulian: Row[] = [
  [2, 'D', 286, 5, text('Rainy Day Rewards', '雨天有賞', '雨天有礼')],
  [4, 'T', -600, 5, text('Little Chefs', '小廚師烘焙班', '小厨师烘焙班')],
  [6, 'G', -1200, 5, text('Seasonal Bouquet, Wrapped by Hand', '時令花束，花藝師包裝', '时令花束，花艺师包装')],
  [9, 'D', 1640, 2],
  [16, 'A', 500, 0, text('Welcome Gift', '迎新禮遇', '迎新礼遇')],
  [24, 'C', -900, 34, text('Two Film Tickets with Popcorn', '戲票兩張連爆谷', '电影票两张连爆米花')],
  [31, 'R', -400, 34, text('Two Hours of Free Parking', '兩小時免費泊車', '两小时免费停车')],
  [38, 'D', 1834, 23],
  [45, 'S', -120, 2, text('Returned purchase', '退貨', '退货')],
  [52, 'M', -5000, 8, text('Paid with Point Dollar', '以 Point Dollar 付款', '使用 Point Dollar 支付')],
  [60, 'E', -350, 0, text('Points not used in time', '積分逾期未用', '积分逾期未使用')],
  [75, 'N', -1500, 34, text('Wireless Headphones', '無線耳機', '无线耳机')],
  [80, 'S', 120, 5, text('Corrected receipt', '收據更正', '小票更正')],
  [96, 'D', 2980, 34],
  [130, 'D', 3860, 5, text('Double Points Weekend', '雙倍積分週末', '双倍积分周末')],
  [170, 'D', 11_330, 2],
]

const transferred = text('Points from shopping', '購物積分', '购物积分')

/** The newest come first. Their sums are equal to the members' balances. */
export function createMovements(members: Member[]): PointMovement[] {
  return members.flatMap(member => {
    const { memberId } = member
    const balance = balanceOf(member)
    const start: Row[] = balance > 0 ? [[12, 'A', balance, 0, transferred]] : []
    const rows = memberId === '80426173' ? movementsOfJulian : start
    return rows.map(([daysAgo, action, points, mallId, title = null]) => {
      const date = toServiceDate(dayjs().subtract(daysAgo, 'day'))
      return { memberId, action, points, date, mallId, title }
    })
  })
}

export function balanceOf({ bonusPointsBalance }: Member): number {
  return bonusPointsBalance.reduce((sum, { balance }) => sum + balance, 0)
}

type Purchase = Pick<PointMovement, 'action' | 'mallId' | 'title'> & { points: number }

/** Subtracts points, and adds this to the member's history. */
export function spendPoints(member: Member, purchase: Purchase, { movements }: World): void {
  const { points } = purchase
  if (points === 0) return
  takePoints(member, points)
  const { memberId } = member
  movements.unshift({ ...purchase, memberId, points: -points, date: toServiceDate() })
}

/** Adds points for receipts. They expire together with the member's latest ones. */
export function earnPoints(
  member: Member,
  points: number,
  mallId: number,
  { movements }: World,
): void {
  if (points === 0) return
  const date = toServiceDate()
  const newest = member.bonusPointsBalance.at(-1)
  if (newest) newest.balance += points
  else {
    const expiryDate = toServiceDate(dayjs().add(1, 'year').endOf('month'))
    // A new array, because all members without points share the same empty one.
    member.bonusPointsBalance = [{ balance: points, expiryDate }]
  }
  movements.unshift({ memberId: member.memberId, action: 'D', points, date, mallId, title: null })
}

/** Takes the points that expire first. */
export function takePoints(member: Member, points: number): void {
  let rest = points
  member.bonusPointsBalance = member.bonusPointsBalance
    .map(({ balance, expiryDate }) => {
      const taken = Math.min(balance, rest)
      rest -= taken
      return { balance: balance - taken, expiryDate }
    })
    .filter(({ balance }) => balance > 0)
}

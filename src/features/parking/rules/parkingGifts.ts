import type { GiftListReply, ParkingGift } from '@/features/parking/service/memberCarParks'

type BonusPointsTier = {
  giftId: ParkingGift['giftId']
  giftName?: string
  redeemBonusPointsBalance: number
  carParkRedeemHours: number
}

type ChosenTier = { neededPoints: number; giftId: ParkingGift['giftId'] | null }

export type OrderedBonusPointsData = ChosenTier & {
  bonusPointsDataList: BonusPointsTier[]
  min: number
  max: number
  countedHours: number
}

/** Whether the reply is a refusal. This does not mean that the mall has no free hours. */
export function areGiftsRefused(reply: unknown): boolean {
  const { status, content } = reply as GiftListReply
  return status !== 'S000' && content.giftList.length === 0
}

const hoursOf = ({ extraData }: ParkingGift) => extraData?.carParkRedeemHours ?? 0
const minimumOf = ({ extraData }: ParkingGift) => extraData?.carParkMinSpendingAmount ?? 0

export function getRedeemBonusPointsDataFromHoursCounterValue(
  tiers: readonly BonusPointsTier[],
  hours: number,
): ChosenTier {
  const tier = tiers.find(({ carParkRedeemHours }) => carParkRedeemHours === hours)
  return { neededPoints: tier?.redeemBonusPointsBalance ?? 0, giftId: tier?.giftId ?? null }
}

/** The free hours that members can get for points, the fewest first and selected. */
export function createOrderedBonusPointsData(
  giftList: readonly ParkingGift[],
): OrderedBonusPointsData {
  const bonusPointsDataList = giftList
    .map(gift => ({
      giftId: gift.giftId,
      giftName: gift.giftName,
      redeemBonusPointsBalance: gift.redeemBonusPoints?.[0]?.redeemBonusPointsBalance ?? 0,
      carParkRedeemHours: hoursOf(gift),
    }))
    .sort((one, other) => one.carParkRedeemHours - other.carParkRedeemHours)
  const min = bonusPointsDataList[0]?.carParkRedeemHours ?? 0
  const max = bonusPointsDataList.at(-1)?.carParkRedeemHours ?? 0
  const chosen = getRedeemBonusPointsDataFromHoursCounterValue(bonusPointsDataList, min)
  return { bonusPointsDataList, min, max, countedHours: min, ...chosen }
}

/** The free hours for spending, the highest amount first. */
export const getOrderedGiftList = ({ giftList }: { giftList: readonly ParkingGift[] }) =>
  [...giftList].sort((one, other) => minimumOf(other) - minimumOf(one))

type EarnedHours = { giftId?: ParkingGift['giftId']; carParkRedeemHours?: number }

/** The most free hours for this amount of spending; an empty object if there are none. */
export function getGiftRedemptionInfo(
  orderedGifts: readonly ParkingGift[],
  total: number,
): EarnedHours {
  const gift = orderedGifts.find(one => minimumOf(one) <= total)
  return gift ? { giftId: gift.giftId, carParkRedeemHours: hoursOf(gift) } : {}
}

export type SpendingTier = {
  giftId: ParkingGift['giftId']
  carParkRedeemHours: number
  carParkMinSpendingAmount: number
}

/** The free hours for spending in a mall, the fewest first; null if there are none. */
export function getRedeemHoursList(
  orderedGifts?: readonly ParkingGift[] | null,
): SpendingTier[] | null {
  if (!orderedGifts?.length) return null
  return [...orderedGifts]
    .sort((one, other) => hoursOf(one) - hoursOf(other))
    .map(gift => ({
      giftId: gift.giftId,
      carParkRedeemHours: hoursOf(gift),
      carParkMinSpendingAmount: minimumOf(gift),
    }))
}

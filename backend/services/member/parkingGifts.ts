/*
 * Lists the parking gifts of one mall in the way of paying that the app asks for, reading only
 * fixed data.
 */
import { numberOf } from '../../core/bodies'
import { parkingGiftsOf } from '../../world/parkingGifts'
import { pickText } from '../../world/texts'
import type { MemberRoutes } from './routes'

/** The free parking hours of a mall, for points or for spending. */
export function addParkingGifts(routes: MemberRoutes): void {
  routes.signed('/gift/matchedlist', ({ fields, language }) => {
    // Without a mall number the lookup is made for 0.
    const gifts = parkingGiftsOf(numberOf(fields, 'mallId') ?? 0)
    // Compared exactly, so a missing or unknown redeemType gives an empty list, not a refusal.
    // Kind B carries a price in points, and kind S a minimum spending.
    const wanted = gifts.filter(({ kind }) => kind === fields.redeemType)
    return {
      giftList: wanted.map(gift => ({
        giftId: gift.id,
        giftName: pickText(gift.name, language),
        redeemBonusPoints:
          gift.kind === 'B' ? [{ memberLevelId: 1, redeemBonusPointsBalance: gift.points }] : [],
        extraData: {
          carParkRedeemHours: gift.hours,
          carParkMinSpendingAmount: gift.kind === 'S' ? gift.spending : 0,
        },
      })),
    }
  })
}

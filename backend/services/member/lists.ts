/*
 * Answers the requests that fill the app's choices and filters: fixed texts as files, then malls,
 * shop categories, shops and the rewards of a mall's shops. The handlers read the shared world
 * data, pick the texts for the caller's language and change nothing. A mall is looked up first
 * where one is needed, and an unknown one is refused before its stores are read. The special cases
 * of single malls, shops and coupons are named constants below the routes.
 */
import { numberOf } from '../../core/bodies'
import type { Context } from '../../core/context'
import type { Call } from '../../core/languageRoutes'
import { refusals } from '../../core/replies'
import { cinemaOf } from '../../world/films'
import { findMall, malls } from '../../world/malls'
import { couponStates, giftStates } from '../../world/redemptions'
import { masterData, phonePrefixes } from '../../world/regions'
import { isAtMall, isGift, rewards, type Reward } from '../../world/rewards'
import { type Brand, categories, isDining } from '../../world/shops'
import { storesOf } from '../../world/stores'
import { joinTexts, numberedNames, pickText, type LangText } from '../../world/texts'
import { toRewardRecord } from './rewardRecords'
import type { MemberRoutes } from './routes'

/** The lists of the programme: malls, shops, regions and other choices. */
export function addLists(routes: MemberRoutes, context: Context): void {
  routes.file('/masterdata.json', () => masterData)

  // Names are picked at each request, as the same lists serve all languages; the values stay the
  // same in each.
  routes.file('/enumvalue.json', ({ language }) => {
    const inLanguage = (list: { value: string; name: LangText }[]) =>
      list.map(({ value, name }) => ({ value, name: pickText(name, language) }))
    return {
      PhonePrefix: inLanguage(phonePrefixes),
      GiftRedemptionTransactionStatus: inLanguage(giftStates),
      CouponRedemptionTransactionStatus: inLanguage(couponStates),
    }
  })

  // The rewards catalogue requests all malls and gets long names; other pages get the programme's malls.
  routes.open('/mall/list', ({ fields, request }) => {
    // Only the boolean true counts; the text "true" gets the short list.
    const isWholeList = fields.showAll === true
    const mallList = malls
      .filter(mall => mall.participates || isWholeList)
      .map(({ id, key, name, place, email, phones }) => ({
        mallId: id,
        ...numberedNames(isWholeList ? joinTexts(name, ' — ', place) : name),
        // Malls of this type are not shown in the receipt form.
        mallType: id === MALL_WITHOUT_RECEIPTS ? 'R' : 'M',
        logo: `${context.origin(request)}/pictures/malls/${key}-logo.png?w=200`,
        contactEmail: email,
        mallPhone: phones[0] ?? '',
      }))
    return { mallList }
  })

  routes.open('/shopcategory/list', ({ fields, language }) => {
    const mall = findMall(numberOf(fields, 'mallId'))
    if (!mall) return refusals.notFound
    // Categories without a store in this mall are left out, so the app offers no choice that would
    // lead to an empty list. Filtering categories, not the set, keeps their own order.
    const present = new Set(storesOf(mall.id).map(({ brand }) => brand.category))
    const shopCategoryList = categories
      .filter(({ id }) => present.has(id))
      .map(({ id, name }) => ({
        shopCategoryId: id,
        name: pickText(name, language),
        ...numberedNames(name),
      }))
    return { shopCategoryList }
  })

  // Stores and the cinema come from different sources and are joined into one list of the same
  // shape. Shops take part in the programme only if their mall does.
  routes.open('/shop/list', ({ fields, language }) => {
    // The receipt form requests the shops of every choice, even if no mall is selected.
    if (numberOf(fields, 'mallId') === -1) return { shopList: [] }
    const mall = findMall(numberOf(fields, 'mallId'))
    if (!mall) return refusals.notFound
    // Null means no category was chosen and lets all stores through.
    const category = numberOf(fields, 'shopCategoryId')
    const shopList = storesOf(mall.id)
      .filter(({ brand }) => category === null || brand.category === category)
      .map(({ id, brand }) => ({
        shopId: id,
        shopName: pickText(brand.name, language),
        shopCategoryId: brand.category,
        isCinema: false,
        joinMemberPromotionPlan: mall.participates && brand.key !== SHOP_WITHOUT_POINTS,
      }))
    // A cinema has no category of its own and is sent with 0, so it appears only in the unfiltered
    // list, after the stores.
    const cinema = category === null ? cinemaOf(mall.id) : undefined
    const cinemas = cinema
      ? [
          {
            shopId: cinema.id,
            shopName: pickText(cinema.name, language),
            shopCategoryId: 0,
            isCinema: true,
            joinMemberPromotionPlan: mall.participates,
          },
        ]
      : []
    return { shopList: [...shopList, ...cinemas] }
  })

  // The reply is an array with one object per shop, whose only key is the shop's id, such as {
  // "5001": { two lists } }.
  routes.open('/shop/rewardlist', call => {
    // For all malls the app also sends this request, but then loads a separate list for each nearby mall.
    if (numberOf(call.fields, 'mallId') === ALL_MALLS) return { shopId: [] }
    const mall = findMall(numberOf(call.fields, 'mallId'))
    if (!mall) return refusals.notFound
    // A mall outside the programme gets an empty list here, not a refusal.
    const stores = mall.participates ? storesOf(mall.id) : []
    // Narrowed down once for the mall, so that the loop over the stores only has to compare
    // brands.
    const here = rewards.filter(reward => isAtMall(reward, mall.id) && isForAll(reward))
    return {
      shopId: stores.flatMap(({ id, brand }) => {
        const ofShop = here.filter(reward => takesReward(brand, reward))
        // Called once for coupons and once for gifts, so a reward lands in exactly one of the two
        // lists.
        const rows = (areGifts: boolean) =>
          ofShop
            .filter(reward => isGift(reward) === areGifts)
            .map(reward => toShopReward(reward, call, context))
        const lists = {
          couponShopRewardViewList: rows(false),
          giftShopRewardViewList: rows(true),
        }
        // flatMap drops the empty array, so shops without rewards don't appear at all.
        return ofShop.length > 0 ? [{ [id]: lists }] : []
      }),
    }
  })
}

/**
 * These constants may stand below addLists because only its handlers read them, and those run
 * after the whole module has loaded.
 */
const ALL_MALLS = 1

/** Its shops only take part in the rewards. */
const MALL_WITHOUT_RECEIPTS = 9

/** A shop whose receipts earn no points. */
const SHOP_WITHOUT_POINTS = 'harvest-hall'

/** A coupon that is valid in every restaurant of the malls. */
const DINING_COUPON = 'CC2001'

/**
 * The first day is counted from today: 0 or -3 has begun, 2 is still to come. Rewards with an
 * isFor condition are left out because this open route knows no member to test it on.
 */
const isForAll = ({ days, isFor }: Reward) => days[0] <= 0 && !isFor

/**
 * The dining coupon is matched by its id, so it shows up at many shops, while another reward
 * belongs to the shops of its one brand.
 */
const takesReward = (brand: Brand, reward: Reward) =>
  reward.brand === brand.key || (reward.id === DINING_COUPON && isDining(brand))

/**
 * Repeats some values of the common record under the further names this list uses. The spread
 * comes first, so the fields below win where a name occurs twice.
 */
function toShopReward(reward: Reward, call: Call, context: Context) {
  const record = toRewardRecord(reward, call, context)
  return {
    ...record,
    couponType: record.type,
    enableInMall: { mallId: reward.mallIds },
    redeemableDate: record.endDate,
    updateDate: record.startDate,
    publishDate: record.startDate,
  }
}

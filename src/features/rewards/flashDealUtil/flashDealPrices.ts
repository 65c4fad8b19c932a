import { i18n } from '@/core/language/i18n'
import { roundToCents } from '../pointCashRewardUtil/rewardPrices'
import type { CashPrice } from '../pointCashRewardUtil/rewardRecord'
import { rule } from '../pointCashRewardUtil/rule'
import type { FlashDealObject } from './flashDeals'

/** A discount for orders from a certain amount, in Hong Kong dollars. */
type FlashDealCampaign = {
  cashCampaignId: number | string
  usageLimitPerMember: number
  description: string
  discountValue: number
  targetAmount: number
}

type Campaign = Partial<FlashDealCampaign> | null

const getTotal = ({ finalPrice = NaN }: FlashDealObject, quantity: number) =>
  roundToCents(finalPrice * quantity)

export const checkMatchFlashDealCampaign = rule(
  'checkMatchFlashDealCampaign',
  false,
  (deal: FlashDealObject, quantity: number, campaign?: Campaign) =>
    getTotal(deal, quantity) >= (campaign?.targetAmount ?? NaN),
)

/** The price in Hong Kong dollars; null for a deal without a price. */
export const getFlashDealRequirePrice = rule(
  'getFlashDealRequirePrice',
  null,
  (deal: FlashDealObject, quantity: number, campaign?: Campaign) => {
    const total = getTotal(deal, quantity)
    if (Number.isNaN(total)) return null
    const hasDiscount = checkMatchFlashDealCampaign(deal, quantity, campaign)
    return roundToCents(total - ((hasDiscount && campaign?.discountValue) || 0))
  },
)

export const checkIsFlashDealRequireCash = (
  deal: FlashDealObject,
  quantity: number,
  campaign?: Campaign,
) => (getFlashDealRequirePrice(deal, quantity, campaign) ?? 0) > 0

const campaignFields = [
  'cashCampaignId',
  'usageLimitPerMember',
  'description',
  'discountValue',
  'targetAmount',
] as const

/** Whether a reply contains a campaign. Without one, its fields are missing, 0 or empty. */
export const checkIsContainFlashDealCampaign = (campaign?: Campaign) =>
  campaignFields.every(field => Boolean(campaign?.[field]))

/** Campaigns never need to be loaded again. */
export const checkIsRequiredUpdateCampaign = () => false

export function getFlashDealDisplayRedeemWithCash(price?: Partial<CashPrice> | null) {
  if (!price) {
    const error = i18n.t('txt_error')
    return { redeemAmount: error, discountRate: error, originalAmount: error }
  }
  const { redeemAmount = 0, discountRate = 0, originalAmount = 0 } = price
  const unit = i18n.t('txt_label_HKD')
  return {
    redeemAmount:
      redeemAmount > 0 ? `${unit}${redeemAmount}` : i18n.t('txt_point_cash_reward_free_label'),
    discountRate: `${Math.max(0, discountRate)}${i18n.t('txt_label_discount_rate_unit')}`,
    originalAmount: `${unit}${Math.max(0, originalAmount)}`,
  }
}

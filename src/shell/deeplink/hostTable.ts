import type { LinkHandler } from '@/core/links/linkHandler'
import { accountLinks } from '@/features/account/links'
import { diningLinks } from '@/features/dining/links'
import { eventLinks } from '@/features/events/links'
import { homeLinks } from '@/features/home/links'
import { mallLinks } from '@/features/malls/links'
import { memberLinks } from '@/features/member/links'
import { offerLinks } from '@/features/offers/links'
import { parkingLinks } from '@/features/parking/links'
import { paymentLinks } from '@/features/payment/links'
import { receiptLinks } from '@/features/receipts/links'
import { redemptionLinks } from '@/features/redemption/links'
import { rewardLinks } from '@/features/rewards/links'
import { campaignLinks } from './campaignLinks'

/** By the host of the link: `dizeveredid://<host>/<path>`. */
const handlers: Record<string, LinkHandler> = {
  ...accountLinks,
  ...campaignLinks,
  ...diningLinks,
  ...eventLinks,
  ...homeLinks,
  ...mallLinks,
  ...memberLinks,
  ...offerLinks,
  ...parkingLinks,
  ...paymentLinks,
  ...receiptLinks,
  ...redemptionLinks,
  ...rewardLinks,
}

/** Hosts come from outside, so names such as "constructor" must not find anything. */
export function findHandler(host: string): LinkHandler | undefined {
  return Object.hasOwn(handlers, host) ? handlers[host] : undefined
}

import type { MemberId } from '@/core/member/memberReplies'
import type {
  WECHAT_PAYMENT_TYPE_COMMON,
  WECHAT_PAYMENT_TYPE_PARKING,
  WECHAT_PAYMENT_TYPE_POINTCASH,
} from '@/core/settings/appConstants'
import { getStorage, removeStorage, setStorageForItem } from '@/core/settings/storage'
import { awaitMemberId } from '@/features/account/profile/awaitMemberId'
import type { ParkingFee } from '@/features/payment/parkingFee/parkingFee'

/** What a payment by WeChat is for: a parking fee, a reward's cash part or a food order. */
export type WeChatPurpose =
  | typeof WECHAT_PAYMENT_TYPE_PARKING
  | typeof WECHAT_PAYMENT_TYPE_POINTCASH
  | typeof WECHAT_PAYMENT_TYPE_COMMON

/** A payment that WeChat was asked for, and of which nobody knows yet how it has ended. */
export type WeChatOrder = {
  /** What the payment's own service calls it: an order reference or, for a parking fee, its order id. */
  reference: string
  /** Where a food order goes on once it is paid. */
  responseRedirectUrl?: string
  /** The reward whose money is paid. */
  rewardId?: string | number
  /** What a food order costs, as the link to its payment has it. */
  requirePrice?: number | string
  /** The parking fee that is paid. */
  parkingFee?: ParkingFee
}

type KeptOrder = WeChatOrder & { memberId: MemberId }

const keyOf = (purpose: WeChatPurpose) => `${purpose}_order`

/** WeChat may take the app's place in the phone's memory, so that the order has to outlast the app. */
export const keepWeChatOrder = (purpose: WeChatPurpose, order: KeptOrder) =>
  setStorageForItem(keyOf(purpose), order)

/** For an order whose outcome is known. */
export const forgetWeChatOrder = (purpose: WeChatPurpose) => removeStorage(keyOf(purpose))

/** The order that this member has not heard of since. Waits for the member's profile. */
export async function getWeChatOrder(purpose: WeChatPurpose): Promise<WeChatOrder | null> {
  const text = await getStorage(keyOf(purpose))
  if (!text) return null
  const { memberId, ...order } = JSON.parse(text) as KeptOrder
  return String(memberId) === String(await awaitMemberId()) ? order : null
}

import { isAnyOf } from '@reduxjs/toolkit'
import type { MemberId } from '@/core/member/memberReplies'
import { answered } from '@/core/runWorkers'
import { store } from '@/core/state'
import { onlinePayment, onlinePaymentActions } from './onlinePaymentActions'
import type { ParkingPaymentStatus } from './parkingPaymentStatus'

export const isOutcome = isAnyOf(onlinePayment.succeeded, onlinePayment.failed)

const SECONDS_BETWEEN = 3
const MOST_QUESTIONS = 20

const wait = (seconds: number) => new Promise(resolve => setTimeout(resolve, seconds * 1000))

type Order = { memberId: MemberId; orderId: string }

/** How an order stands that WeChat was to pay; nothing where the gateway can't be reached. */
export async function askWeChatOrder(order: Order): Promise<ParkingPaymentStatus | undefined> {
  const request = onlinePaymentActions.checkOnlinePaymentStatus(order)
  const answer = await answered(store.dispatch(request))
  if (!isOutcome(answer)) return undefined
  const { status, error } = answer.payload
  // No answer is no refusal: who is told of one pays again.
  return error ? undefined : status
}

/** The same, for as long as WeChat still works at it: a minute at most. */
export async function awaitWeChatOrder(order: Order): Promise<ParkingPaymentStatus | undefined> {
  for (let asked = 1; ; asked++) {
    const status = await askWeChatOrder(order)
    if (status !== 'PROCESSING' || asked > MOST_QUESTIONS) return status
    await wait(SECONDS_BETWEEN)
  }
}

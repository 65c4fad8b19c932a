import { useEffect, useEffectEvent, useState } from 'react'
import { findRefusal, getAlertText } from '@/core/requests/refusalText'
import { ALL_MALL } from '@/core/settings/constants'
import { checkIsParticipatingMallByMallId } from '@/features/malls/records/mallDisplay'
import {
  PointCashRewardService,
  type RewardListRequest,
} from '@/features/rewards/catalogue/pointCashRewardService'
import type { RewardLists } from '@/features/rewards/pointCashRewardUtil/rewardLists'
import { useDialogs } from '@/ui/dialogs/dialogs'
import {
  ALL_FILTER_BUTTON,
  EVENTS_FILTER_BUTTON,
  RECOMMENDED_FILTER_BUTTON,
} from './rewardFilterButtons'

/** What the member service is asked for. Another object is another request, also for the same. */
export type RewardOrder = {
  memberId: RewardListRequest['memberId']
  mallId: number
  selectedFilterButtonIndex: number
  isHaveInventoryFilter: boolean
}

type Answer = { lists: RewardLists; error?: unknown }

/** Changes of mind that follow one another quickly make one request. */
const PAUSE = 300

const noLists: RewardLists = {}

async function ask(order: RewardOrder): Promise<Answer> {
  const { memberId, mallId, selectedFilterButtonIndex, isHaveInventoryFilter } = order
  try {
    const reply = await PointCashRewardService.postPointCashRewardListRequest({
      memberId,
      mallId: mallId === ALL_MALL ? null : mallId,
      inventory: isHaveInventoryFilter,
      recommend: selectedFilterButtonIndex === RECOMMENDED_FILTER_BUTTON,
      reward: selectedFilterButtonIndex === ALL_FILTER_BUTTON,
      event: selectedFilterButtonIndex === EVENTS_FILTER_BUTTON,
    })
    return { lists: reply.content ?? noLists, error: findRefusal(reply) }
  } catch (error) {
    return { lists: noLists, error }
  }
}

/** The rewards of an order. An answer that comes after the next order is dropped. */
export function useRewardLists(order: RewardOrder) {
  const { alert } = useDialogs()
  const [answer, setAnswer] = useState<Answer & { to?: RewardOrder }>({ lists: noLists })
  const isParticipatingMall = checkIsParticipatingMallByMallId(order.mallId)
  const isLoading = isParticipatingMall && answer.to !== order

  const receive = useEffectEvent((received: Answer) => {
    setAnswer({ ...received, to: order })
    const refusal = getAlertText(received.error)
    if (refusal) void alert(refusal)
  })
  useEffect(() => {
    if (!isParticipatingMall) return
    let isOvertaken = false
    async function load() {
      const received = await ask(order)
      if (!isOvertaken) receive(received)
    }
    const timer = setTimeout(() => void load(), PAUSE)
    return () => {
      isOvertaken = true
      clearTimeout(timer)
    }
  }, [order, isParticipatingMall])

  const { lists, error } = isLoading ? { lists: noLists, error: undefined } : answer
  return { lists, error, isLoading, isParticipatingMall }
}

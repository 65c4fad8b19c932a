import { useContext, useEffect, useEffectEvent } from 'react'
import { NavigationService } from '@/core/navigation'
import { useAppDispatch, useAppSelector } from '@/core/state'
import { ALL_MALL } from '@/core/values/mallIds'
import { useShownProfile } from '@/features/account/profile/useShownProfile'
import { toggleEventBookmark } from '@/features/events/bookmarks/eventBookmark'
import { actionCreators, type EventSorting } from '@/features/events/eventActions'
import { ORDER_LATEST, ORDER_NEARBY, orderPremiumEvents } from '@/features/events/eventOrders'
import { OrderedEventList } from '@/features/events/OrderedEventList'
import type { PremiumEvent } from '@/features/events/records/eventRecords'
import { FootCover } from '@/ui/display/useFootInset'
import { PointBalanceBar } from './PointBalanceBar'
import { PremiumEventItem } from './PremiumEventItem'

const openEvent = (event: PremiumEvent) =>
  NavigationService.open('PointCashRewardDetail', {
    pointCashReward: event,
    rewardType: 'E',
    listed: { picture: event.image, name: event.name },
  })

/** The members' events in the selected mall or in all. Guests can see them, and log in to enrol. */
export function MemberPremiumsTab() {
  const dispatch = useAppDispatch()
  const selectedMall = useAppSelector(state => state.details.selectedMall)
  const vipLanguage = useAppSelector(state => state.settings.vipLanguage)
  const profile = useShownProfile()?.content
  const list = useAppSelector(state => state.premiumEvents)
  const footCover = useContext(FootCover)

  const load = () => void dispatch(actionCreators.fetchPremiumEvents(selectedMall, vipLanguage))
  const sort = (order: EventSorting) =>
    void dispatch(actionCreators.beginApplyPremiumEventSortingAndFiltering(order))
  const loadMall = useEffectEvent(() => {
    if (selectedMall !== ALL_MALL && list.sortIndex === ORDER_NEARBY)
      sort({ sortIndex: ORDER_LATEST })
    load()
  })
  useEffect(() => loadMall(), [selectedMall])

  return (
    <>
      <FootCover value={profile ? 'nothing' : footCover}>
        <OrderedEventList
          data={orderPremiumEvents(list.events, list)}
          isLoading={list.isLoading}
          error={list.error}
          onRefresh={load}
          keyExtractor={({ eventId }) => String(eventId)}
          renderItem={({ item }) => (
            <PremiumEventItem
              event={item}
              onPressEvent={openEvent}
              onToggleBookmark={toggleEventBookmark}
            />
          )}
          sortIndex={list.sortIndex}
          onSort={sort}
        />
      </FootCover>
      {profile && <PointBalanceBar bonusPointsBalance={profile.bonusPointsBalance} />}
    </>
  )
}

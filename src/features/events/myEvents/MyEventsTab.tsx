import { useFocusEffect, useNavigation } from '@react-navigation/native'
import { useCallback, useEffect, useState } from 'react'
import { i18n } from '@/core/language/i18n'
import { NavigationService } from '@/core/navigation'
import { logFailure } from '@/core/reports/reportFailure'
import { answered } from '@/core/runWorkers'
import { getUserLogin } from '@/core/session/session'
import { useAppDispatch, useAppSelector } from '@/core/state'
import type { Bought } from '@/features/account/spending/bought'
import { BoughtPanel } from '@/features/account/spending/BoughtPanel'
import { settleSeen } from '@/features/account/spending/spendingNotes'
import { actionCreators, type EventSorting, myEventList } from '@/features/events/eventActions'
import { getOrders, orderMyEvents } from '@/features/events/eventOrders'
import type { EventHistory } from '@/features/events/records/eventRecords'
import { EmptyActionView } from '@/ui/display/EmptyView'
import { LoadedList } from '@/ui/lists/LoadedList'
import { RowDivider } from '@/ui/lists/RowDivider'
import { FILTER_BUTTON_ROOM, SortFilterButton } from '@/ui/sortAndFilter/SortFilterButton'
import { MyEventHistoryItem } from './MyEventHistoryItem'

const openEvent = (eventHistory: EventHistory) =>
  NavigationService.navigate('MyEventDetail', { eventHistory })

const LoginQuestion = () => (
  <EmptyActionView
    icon="calendar"
    title={i18n.t('txt_my_event_please_login')}
    actionText={i18n.t('txt_login_now')}
    onAction={() => NavigationService.navigate('Login', { nextRoute: 'EventMainScreen' })}
  />
)

/** `bought` is shown above the events, even if their list can't be loaded. */
type MyEventsTabProps = { bought?: Bought }

/** The events that the member has joined. Guests see a link to the login. */
export function MyEventsTab({ bought }: MyEventsTabProps) {
  const navigation = useNavigation()
  const dispatch = useAppDispatch()
  const vipLanguage = useAppSelector(state => state.settings.vipLanguage)
  const list = useAppSelector(state => state.myEvents)
  /** Undefined until the login has been read. */
  const [isLoggedIn, setIsLoggedIn] = useState<boolean>()
  const [answer, setAnswer] = useState<ReturnType<typeof myEventList.loaded>>()

  // An alert would cover the message that the purchase has succeeded.
  const isSilent = Boolean(bought)
  const load = useCallback(async () => {
    try {
      const loginToken = await getUserLogin()
      setIsLoggedIn(loginToken !== null)
      if (!loginToken) return
      const request = actionCreators.fetchMyEvents(vipLanguage, loginToken, isSilent)
      const reply = await answered(dispatch(request))
      if (myEventList.loaded.match(reply)) setAnswer(reply)
    } catch (error) {
      logFailure('The events were not asked for')(error)
      NavigationService.open('LoginConfirm')
    }
  }, [dispatch, vipLanguage, isSilent])
  // The list may have changed while another page was open, for example by a check-in.
  useFocusEffect(useCallback(() => void load(), [load]))

  useEffect(() => {
    if (!answer || !navigation.isFocused()) return
    const entries = answer.payload.map(
      one => [one.eventRedemptionTransactionId, one.eventSessionId] as const,
    )
    void settleSeen('event', entries)
  }, [answer, navigation])

  const { isLoading, error, sortIndex } = list
  const eventHistoryRecords = isLoggedIn ? list.eventHistoryRecords : []
  return (
    <LoadedList
      data={orderMyEvents(eventHistoryRecords, sortIndex)}
      isLoading={isLoading || isLoggedIn === undefined}
      error={isLoggedIn && error}
      onRefresh={isLoggedIn === false ? undefined : () => void load()}
      keyExtractor={({ eventRedemptionTransactionId }) => eventRedemptionTransactionId}
      renderItem={({ item }) => (
        <MyEventHistoryItem eventHistory={item} onPressEventHistory={openEvent} />
      )}
      ItemSeparatorComponent={RowDivider}
      headRoom={FILTER_BUTTON_ROOM}
      floating={
        eventHistoryRecords.length > 0 && (
          <SortFilterButton
            sortIndex={sortIndex}
            sortItems={getOrders(false)}
            onSubmit={(order: EventSorting) =>
              void dispatch(actionCreators.applyMyEventSortingAndFiltering(order))
            }
          />
        )
      }
      ListHeaderComponent={bought && <BoughtPanel bought={bought} kind="event" />}
      ListEmptyComponent={isLoggedIn === false ? <LoginQuestion /> : undefined}
      emptyText={i18n.t(bought ? 'txt_bought_follows' : 'txt_my_event_no_record_found')}
      emptyPicture="calendar"
    />
  )
}

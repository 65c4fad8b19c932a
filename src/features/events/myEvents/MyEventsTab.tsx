import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useState } from 'react'
import { i18n } from '@/core/language/i18n'
import { NavigationService } from '@/core/navigation'
import { logFailure } from '@/core/reports/reportFailure'
import { getUserLogin } from '@/core/session/session'
import { useAppDispatch, useAppSelector } from '@/core/state'
import { actionCreators, type EventSorting } from '@/features/events/eventActions'
import { getOrders, orderMyEvents } from '@/features/events/eventOrders'
import type { EventHistory } from '@/features/events/records/eventRecords'
import { EmptyActionView } from '@/ui/display/EmptyView'
import { LoadedList } from '@/ui/lists/LoadedList'
import { RowDivider } from '@/ui/lists/RowDivider'
import { FILTER_BUTTON_ROOM, SortFilterButton } from '@/ui/sortAndFilter/SortFilterButton'
import { MyEventHistoryItem } from './MyEventHistoryItem'

const openEvent = (eventHistory: EventHistory) =>
  NavigationService.navigate('MyEventDetail', { eventHistory })

const logIn = () => NavigationService.navigate('Login', { nextRoute: 'EventMainScreen' })

/** The events that the member has joined, or the way to the login. */
export function MyEventsTab() {
  const dispatch = useAppDispatch()
  const vipLanguage = useAppSelector(state => state.settings.vipLanguage)
  const list = useAppSelector(state => state.myEvents)
  /** Undefined until storage has answered. */
  const [isLoggedIn, setIsLoggedIn] = useState<boolean>()

  const load = useCallback(async () => {
    try {
      const loginToken = await getUserLogin()
      setIsLoggedIn(loginToken !== null)
      if (loginToken) dispatch(actionCreators.fetchMyEvents(vipLanguage, loginToken))
    } catch (error) {
      logFailure('The events were not asked for')(error)
      NavigationService.open('LoginConfirm')
    }
  }, [dispatch, vipLanguage])
  // A check-in, for one, has changed the list when the member comes back to it.
  useFocusEffect(useCallback(() => void load(), [load]))

  if (isLoggedIn === undefined) return null
  if (!isLoggedIn) {
    return (
      <EmptyActionView
        icon="calendar"
        title={i18n.t('txt_my_event_please_login')}
        actionText={i18n.t('txt_login_now')}
        onAction={logIn}
      />
    )
  }
  const { eventHistoryRecords, isLoading, error, sortIndex } = list
  return (
    <LoadedList
      data={orderMyEvents(eventHistoryRecords, sortIndex)}
      isLoading={isLoading}
      error={error}
      onRefresh={() => void load()}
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
      emptyText={i18n.t('txt_my_event_no_record_found')}
      emptyPicture="calendar"
    />
  )
}

import { StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { getDateLabel, getFormattedDate } from '@/core/values/dates'
import type { EventSession } from '@/features/events/eventHelpers'
import {
  getEarliestEventSessionIdByEventSessionDateKey as getFirstSessionId,
  getEventSessionTimeSlot,
  groupEventSessionListByEventSessionDate,
} from '@/features/rewards/pointCashRewardUtil/eventSessions'
import type { PointCashRewardRecord } from '@/features/rewards/pointCashRewardUtil/rewardRecord'
import { HtmlContentView } from '@/ui/browser/HtmlContentView'
import { AppText } from '@/ui/display/AppText'
import { ActionSheetPicker } from '@/ui/fields/ActionSheetPicker'
import { FieldGroup } from '@/ui/fields/FieldGroup'
import { colors } from '@/ui/theme'
import { OnlyPrice } from './PriceOption'

type EventRewardInfoPanelProps = {
  pointCashReward: PointCashRewardRecord
  /** Sorted by date. */
  sessions: readonly EventSession[]
  /** Null or undefined if the event has no sessions. */
  selectedSession: EventSession | null | undefined
  handleEventSessionPickerOnChange: (eventSessionId: EventSession['eventSessionId']) => void
  /** 0 for a guest. */
  memberPointsBalance: number
}

export function EventRewardInfoPanel({
  pointCashReward: event,
  sessions,
  selectedSession,
  handleEventSessionPickerOnChange,
  memberPointsBalance,
}: EventRewardInfoPanelProps) {
  const sessionsByDay = groupEventSessionListByEventSessionDate(sessions)
  const selectedDay = getFormattedDate(selectedSession?.startTime)
  const isOpen = Boolean(selectedSession)
  return (
    <>
      <AppText look="itemHeading" role="heading">
        {event.eventName}
      </AppText>
      <View style={styles.line} />
      <FieldGroup label={i18n.t('txt_event_select_date')}>
        <ActionSheetPicker
          prompt={i18n.t('txt_event_select_date')}
          icon="calendar"
          enabled={isOpen}
          selectedValue={selectedDay}
          onValueChange={day =>
            handleEventSessionPickerOnChange(getFirstSessionId(sessionsByDay, day))
          }
        >
          {Object.keys(sessionsByDay).map(day => (
            <ActionSheetPicker.Item
              key={day}
              value={day}
              label={getDateLabel(day, 'YYYY-MM-DD (ddd)').toUpperCase()}
            />
          ))}
        </ActionSheetPicker>
      </FieldGroup>
      <FieldGroup label={i18n.t('txt_event_select_timeslot')}>
        <ActionSheetPicker
          prompt={i18n.t('txt_event_select_timeslot')}
          icon="clock"
          enabled={isOpen}
          selectedValue={selectedSession?.eventSessionId}
          onValueChange={id => id !== undefined && handleEventSessionPickerOnChange(id)}
        >
          {(sessionsByDay[selectedDay] ?? []).map(session => (
            <ActionSheetPicker.Item
              key={session.eventSessionId}
              value={session.eventSessionId}
              label={getEventSessionTimeSlot(session)}
            />
          ))}
        </ActionSheetPicker>
      </FieldGroup>
      <OnlyPrice points={event.bonusPointRequired ?? 0} balance={memberPointsBalance} />
      {Boolean(event.description) && (
        <HtmlContentView content={event.description} zoomable={false} />
      )}
    </>
  )
}

const styles = StyleSheet.create({ line: { height: 1, backgroundColor: colors.line } })

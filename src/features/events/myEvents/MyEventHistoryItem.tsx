import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { getMallNameByMallId } from '@/core/database/mallName'
import { i18n } from '@/core/language/i18n'
import { getEventDate } from '@/features/events/eventHelpers'
import type { EventHistory } from '@/features/events/records/eventRecords'
import { PictureRow } from '@/ui/cards/PictureRow'
import { RowArrow } from '@/ui/display/Icon'
import { PlaceLine } from '@/ui/display/ListRow'
import { RejectedStatusLabel, SuccessStatusLabel } from '@/ui/display/StatusLabel'

type MyEventHistoryItemProps = {
  eventHistory: EventHistory
  /** Only called for future events, as past ones have no page. */
  onPressEventHistory: (eventHistory: EventHistory) => void
}

function getState({ status, eventSessionEndTime }: EventHistory) {
  if (status === 'A') return 'attended'
  const secondOf = (time: number) => Math.floor(time / 1000)
  const isOver = secondOf(Date.now()) > secondOf(eventSessionEndTime.getTime())
  return status === 'R' && isOver ? 'missed' : 'upcoming'
}

export const MyEventHistoryItem = memo(function MyEventHistoryItem({
  eventHistory,
  onPressEventHistory,
}: MyEventHistoryItemProps) {
  const { eventImage, eventName, eventSessionStartTime, eventSessionEndTime, qty } = eventHistory
  const state = getState(eventHistory)
  return (
    <PictureRow
      picture={eventImage}
      title={eventName}
      onPress={state === 'upcoming' ? () => onPressEventHistory(eventHistory) : undefined}
      end={
        <View style={state === 'upcoming' ? styles.arrow : styles.atEdge}>
          {state === 'attended' && <SuccessStatusLabel label={i18n.t('txt_event_attended')} />}
          {state === 'missed' && <RejectedStatusLabel label={i18n.t('txt_event_absent')} />}
          {state === 'upcoming' && <RowArrow />}
        </View>
      }
    >
      <PlaceLine text={getMallNameByMallId(eventHistory.mallId)} />
      <PlaceLine icon="clock" text={getEventDate(eventSessionStartTime, eventSessionEndTime)} />
      <PlaceLine icon="people" text={String(qty)} />
    </PictureRow>
  )
})

const styles = StyleSheet.create({
  arrow: { alignSelf: 'center' },
  // Cancels the margin of the row.
  atEdge: { marginRight: -16 },
})

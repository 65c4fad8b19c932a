import { memo } from 'react'
import { getMallNameByMallId } from '@/core/database/mallName'
import { i18n } from '@/core/language/i18n'
import {
  type EventSession,
  getEventDate,
  getEventSessionList,
  isComingSoon,
  isQuotaFull,
  moreAvailableSlotString,
} from '@/features/events/eventHelpers'
import type { PremiumEvent } from '@/features/events/records/eventRecords'
import { PictureRow } from '@/ui/cards/PictureRow'
import { PlaceLine } from '@/ui/display/ListRow'
import { EventPointsLabel } from './EventPointsLabel'

type PremiumEventItemProps = {
  event: PremiumEvent
  onPressEvent: (event: PremiumEvent) => void
  onToggleBookmark: (event: PremiumEvent) => void
  /** Adds the type, for lists with events of both kinds. */
  showEventType?: boolean
}

function getTag(event: PremiumEvent, showEventType: boolean) {
  if (showEventType) return { tag: i18n.t('txt_event_tag_premium_event') }
  if (isComingSoon(event)) return { tag: i18n.t('txt_event_coming_soon'), tagColor: 'red' } as const
  return isQuotaFull(event)
    ? ({ tag: i18n.t('txt_event_quota_full'), tagColor: 'red' } as const)
    : undefined
}

export const PremiumEventItem = memo(function PremiumEventItem({
  event,
  onPressEvent,
  onToggleBookmark,
  showEventType = false,
}: PremiumEventItemProps) {
  return (
    <PictureRow
      picture={event.image}
      {...getTag(event, showEventType)}
      isBookmarked={event.isbookmark ?? false}
      onBookmark={() => onToggleBookmark(event)}
      title={event.name}
      onPress={() => onPressEvent(event)}
    >
      <EventPointsLabel value={event.bonusPointRequired} />
      <PlaceLine text={getMallNameByMallId(event.mallId)} numberOfLines={1} />
      <Sessions sessions={getEventSessionList(event)} />
    </PictureRow>
  )
})

const SHOWN_SESSIONS = 3

function Sessions({ sessions }: { sessions: EventSession[] }) {
  const [first, ...others] = sessions
  if (!first) return null
  const label = ({ startTime, endTime }: EventSession) => getEventDate(startTime, endTime)
  const hidden = sessions.length - SHOWN_SESSIONS
  const places = { available: first.remainQuota, total: first.quota }
  return (
    <>
      <PlaceLine icon="clock" text={label(first)} />
      {others.slice(0, SHOWN_SESSIONS - 1).map(session => (
        <PlaceLine key={session.eventSessionId} icon={null} text={label(session)} />
      ))}
      {hidden > 0 && <PlaceLine icon={null} text={moreAvailableSlotString(hidden)} />}
      {others.length === 0 && (
        <PlaceLine icon="people" text={i18n.t('txt_event_slot_available', places)} />
      )}
    </>
  )
}

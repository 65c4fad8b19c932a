import { memo } from 'react'
import { getMallNameByMallId } from '@/core/database/mallName'
import { useRecords } from '@/core/database/useRecords'
import {
  getEventDate,
  getEventSessionList,
  moreAvailableSlotString,
} from '@/features/events/eventHelpers'
import { EventPointsLabel } from '@/features/events/premiumEvents/EventPointsLabel'
import { EVENT_TYPE_PREMIUM, eventDBHelper } from '@/features/events/records/eventDBHelper'
import { useMallText } from '@/features/malls/records/useMallText'
import type { CatalogueObject } from '@/features/rewards/rewardUtil/createRewardObjs'
import { PictureTile } from '@/ui/cards/PictureTile'
import { PlaceLine } from '@/ui/display/ListRow'

export type CatalogueEvent = Extract<CatalogueObject, { eventId: number }>

type PremiumEventListItemProps = {
  event: CatalogueEvent
  onPressEvent: (event: CatalogueEvent) => void
  onToggleBookmark: (event: CatalogueEvent) => void
}

export const PremiumEventListItem = memo(function PremiumEventListItem({
  event,
  onPressEvent,
  onToggleBookmark,
}: PremiumEventListItemProps) {
  const isBookmarked = useRecords(() =>
    eventDBHelper.hasBookMark(event.eventId, EVENT_TYPE_PREMIUM),
  )
  const mallName = useMallText(() => getMallNameByMallId(event.mallId))
  const [first, ...others] = getEventSessionList(event)
  return (
    <PictureTile
      picture={event.image}
      isBookmarked={isBookmarked}
      onBookmark={() => onToggleBookmark(event)}
      onPress={() => onPressEvent(event)}
      above={<PlaceLine text={mallName} />}
      title={event.name}
    >
      <EventPointsLabel value={event.bonusPointRequired} />
      {first && <PlaceLine icon="clock" text={getEventDate(first.startTime, first.endTime)} />}
      {others.length > 0 && <PlaceLine icon={null} text={moreAvailableSlotString(others.length)} />}
    </PictureTile>
  )
})

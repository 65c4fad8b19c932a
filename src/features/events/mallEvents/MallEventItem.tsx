import { memo } from 'react'
import { getMallNameByMallId } from '@/core/database/mallName'
import { i18n } from '@/core/language/i18n'
import { getInfoByLanguageObj } from '@/core/language/i18nHelpers'
import { getEventDate } from '@/features/events/eventHelpers'
import type { MallEvent } from '@/features/events/records/eventRecords'
import { PictureRow } from '@/ui/cards/PictureRow'
import { PlaceLine } from '@/ui/display/ListRow'

type MallEventItemProps = {
  event: MallEvent
  onPressEvent: (event: MallEvent) => void
  onToggleBookmark: (event: MallEvent) => void
  /** Adds the type, for lists with events of both kinds. */
  showEventType?: boolean
}

export const MallEventItem = memo(function MallEventItem({
  event,
  onPressEvent,
  onToggleBookmark,
  showEventType = false,
}: MallEventItemProps) {
  return (
    <PictureRow
      picture={getInfoByLanguageObj(event.event_banner_image)}
      tag={showEventType ? i18n.t('txt_event_tag_mall_event') : undefined}
      tagColor="brown"
      isBookmarked={event.isbookmark ?? false}
      onBookmark={() => onToggleBookmark(event)}
      title={getInfoByLanguageObj(event.event_name)}
      onPress={() => onPressEvent(event)}
    >
      <PlaceLine text={getMallNameByMallId(event.mall_id)} numberOfLines={1} />
      <PlaceLine icon="clock" text={getEventDate(event.event_date, event.event_end_date)} />
    </PictureRow>
  )
})

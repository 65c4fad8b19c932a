import { toFileDate, toServiceDate } from '../../world/dates'
import type { MallEvent } from '../../world/mallEvents'
import { findMall } from '../../world/malls'
import { sameText } from '../../world/texts'
import { toParagraphs } from '../pages/html'

/** A mall's event in its file and in the mall-content service. The dates have two formats. */
export function toMallEventRow({ begin, end, announced, ...event }: MallEvent, origin: string) {
  const addressOf = (picture: string) => `${origin}/pictures/${picture}.jpg?w=780`
  const place = `malls/${findMall(event.mallId)?.key}-cover`
  const pictures = begin.isSame(end, 'day') ? [event.picture] : [event.picture, place]
  return {
    id: String(event.id),
    mall_id: String(event.mallId),
    phase_id: '1',
    event_name: event.name,
    event_description: toParagraphs(event.description),
    event_banner_image: sameText(addressOf(event.picture)),
    event_details: pictures.map(picture => ({ media: addressOf(picture) })),
    external_url: '',
    check_in_event: '',
    additionalInformation: '',
    event_date: toServiceDate(begin),
    event_end_date: toServiceDate(end),
    online_date: toFileDate(announced),
    offline_date: toFileDate(end),
    event_type: 1,
    share_url: '',
  }
}

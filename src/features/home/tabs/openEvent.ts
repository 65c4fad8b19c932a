import { getInfoByLanguageObj } from '@/core/language/i18nHelpers'
import { NavigationService } from '@/core/navigation'
import { FirebaseService } from '@/core/reports/analytics'
import { getVisitParts, trackVisitClick } from '@/core/reports/visitTracking'
import type { MallEvent, PremiumEvent } from '@/features/events/records/eventRecords'
import { EVENT_REWARD } from '@/features/rewards/pointCashRewardUtil/rewardTypes'
import { trackSectionTap } from './trackSectionTap'

const logEvent = (id: number) =>
  FirebaseService.logEvent('HOME_events', [...getVisitParts(), id].join('_'))

/** Opens an event of a mall; `place` is its position among the malls' events. */
export function openMallEvent(event: MallEvent, place: number) {
  logEvent(event.id)
  trackSectionTap('HOME_events', 'event_module', {
    eventId: event.id,
    eventName: getInfoByLanguageObj(event.event_name),
    eventOrder: place,
  })
  NavigationService.navigate('MallEventDetail', { event })
}

/** Opens an event of the programme; `place` is its position among all events. */
export function openPremiumEvent(event: PremiumEvent, place: number) {
  logEvent(event.eventId)
  void trackVisitClick('HOME_member_exclusive_events', {
    'action.event': 'HOME_member_exclusive_event',
    eventId: event.eventId,
    eventName: event.name,
    eventOrder: place,
  })
  NavigationService.open('PointCashRewardDetail', {
    pointCashReward: event,
    rewardType: EVENT_REWARD,
    listed: { picture: event.image, name: event.name },
  })
}

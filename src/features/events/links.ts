import { i18n } from '@/core/language/i18n'
import { getLongLanguageCode } from '@/core/language/languageCodes'
import { type LinkContext, type LinkHandler, settle } from '@/core/links/linkHandler'
import { idsOf } from '@/core/links/linkPath'
import { showUnavailable } from '@/core/links/unavailable'
import { NavigationService } from '@/core/navigation'
import {
  EVENT_TYPE_MALL,
  EVENT_TYPE_PREMIUM,
  eventDBHelper,
  type EventKind,
} from './records/eventDBHelper'

/** Finds an event of a mall, even if it is not stored yet. */
async function findEvent<Kind extends EventKind>(
  path: string,
  kind: Kind,
  refetch: (mallId: number) => Promise<unknown>,
  { load }: LinkContext,
) {
  const [mallId, eventId] = idsOf(path)
  if (Number.isNaN(mallId) || Number.isNaN(eventId)) return undefined
  const find = () => eventDBHelper.fetchEvents(mallId, kind, null, [eventId])[0]
  const stored = find()
  if (stored) return stored
  await load(() => refetch(mallId))
  await settle()
  return find()
}

async function openMallEvent(path: string, context: LinkContext) {
  const { fetchMallEventsFromService } = eventDBHelper
  const event = await findEvent(path, EVENT_TYPE_MALL, fetchMallEventsFromService, context)
  return event ? () => NavigationService.open('MallEventDetail', { event }) : showUnavailable
}

async function openMemberEvent(path: string, context: LinkContext) {
  const refetch = (mallId: number) =>
    eventDBHelper.fetchPremiumEventsFromService(mallId, getLongLanguageCode(i18n.locale))
  const event = await findEvent(path, EVENT_TYPE_PREMIUM, refetch, context)
  return event ? () => NavigationService.open('PremiumEventDetail', { event }) : showUnavailable
}

export const eventLinks: Record<string, LinkHandler> = {
  event: openMallEvent,
  memberevent: openMemberEvent,
}

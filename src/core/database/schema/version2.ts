/*
 * Derives the second schema from the first by spreading its types and replacing four of them.
 * Malls lose two refresh times, while offers and both kinds of events trade `isDeleted` for three
 * flags, one for each list.
 */
import { without } from './recordType'
import type { SchemaVersion } from './schemaVersion'
import { schema as version1 } from './version1'

const { Mall, Offer, Event, PremiumEvent } = version1.types
/**
 * Shared by all nine flags. Thanks to the default, a new record may leave them out and then
 * belongs to none of the lists.
 */
const unset = { kind: 'bool', default: false } as const

/** Offers and events belong to three cached lists at once, so each list has its own flag. */
export const schema = {
  schemaVersion: 2,
  types: {
    ...version1.types,
    Mall: {
      ...Mall,
      fields: without(Mall.fields, 'homeAllOfferLastRefreshTime', 'homeAllEventLastRefreshTime'),
    },
    Offer: {
      ...Offer,
      fields: {
        ...without(Offer.fields, 'isDeleted'),
        homepageBanner: { link: 'MultiLangText' },
        isMallOffer: unset,
        isHomeOffer: unset,
        isMyMallsHomeOffer: unset,
      },
    },
    Event: {
      ...Event,
      fields: {
        ...without(Event.fields, 'isDeleted'),
        isMallEvent: unset,
        isHomeEvent: unset,
        isMyMallsHomeEvent: unset,
      },
    },
    PremiumEvent: {
      ...PremiumEvent,
      fields: {
        ...without(PremiumEvent.fields, 'isDeleted'),
        isMallEvent: unset,
        isHomeEvent: unset,
        isMyMallsHomeEvent: unset,
      },
    },
  },
  migration() {},
} as const satisfies SchemaVersion

import { FirebaseService } from '@/core/reports/analytics'
import { getMemberId } from '@/core/session/session'

/** Reports a tap on an offer or a shop. The mall 0 stands for all malls. */
export const logOfferTap = (mallId: number, id: number) =>
  FirebaseService.logEvent('HOME_offers', [getMemberId(), mallId, id].map(String).join('_'))

import { FirebaseService } from '@/core/reports/analytics'
import { getMemberId } from '@/core/session/session'

/** Reports what the member does with a shop. */
export const reportShop = (event: string, shopId: number) =>
  FirebaseService.logEvent(event, `${getMemberId()}_${shopId}`)

import { FirebaseService } from '@/core/reports/analytics'
import { getMemberId } from '@/core/session/session'

export const reportShop = (event: string, shopId: number) =>
  FirebaseService.logEvent(event, `${getMemberId()}_${shopId}`)

import type { LinkHandler } from '@/core/links/linkHandler'
import { segmentsOf } from '@/core/links/linkPath'
import { NavigationService } from '@/core/navigation'
import { findMemberPage } from '@/core/session/handleLoginRequire'

function openFoodOrderPayment(path: string) {
  const [orderReferenceNum, , requirePrice] = segmentsOf(path)
  if (!orderReferenceNum) return
  const order = { isFoodOrderingAction: true, orderReferenceNum, requirePrice }
  NavigationService.open('PaymentMethodSelectPage', order)
}

export const paymentLinks: Record<string, LinkHandler> = {
  mywallet: () => findMemberPage('MyPaymentWallet'),
  foodorderpayment: openFoodOrderPayment,
}

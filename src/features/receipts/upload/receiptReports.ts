import { FirebaseService, reportLater } from '@/core/reports/analytics'
import { trackClick, trackPageView } from '@/core/reports/tracking'
import { getMemberId } from '@/core/session/session'
import { firebaseAnalytics } from '@/platform/firebaseAnalytics'
import type { PaymentMethod } from './paymentMethods'

const logEvent = (name: string) => FirebaseService.logEvent(name, getMemberId())

type Hit = {
  /** Reported when the method is selected. */
  event: string
  action: string
  /** The name inside the report, if it is different. */
  actionEvent?: string
  /** Reported when a receipt with this method is sent in. */
  submitEvent?: string
}

const hits: Record<PaymentMethod['kind'], Hit> = {
  card: {
    event: 'pay_method_credit',
    action: 'method_credit_type_click',
    submitEvent: 'pay_method_credit_type',
  },
  wallet: {
    event: 'pay_method_wallet',
    action: 'method_wallet_type_click',
    submitEvent: 'pay_method_wallet',
  },
  octopus: {
    event: 'pay_method_octopus',
    action: 'method_octopus_type_click',
    submitEvent: 'pay_method_octopus',
  },
  movieTicket: {
    event: 'pay_method_movie',
    action: 'pay_method_movie_click',
    submitEvent: 'pay_method_movie',
  },
  other: {
    event: 'pay_method_others',
    action: 'pay_method_others_click',
    submitEvent: 'pay_method_others',
  },
  eps: {
    event: 'pay_method_credit',
    action: 'method_credit_type_click',
    actionEvent: 'pay_method_eps_click',
  },
}

function trackMethod({ kind, cardType, paymentTypeId }: PaymentMethod) {
  const { action, actionEvent = action } = hits[kind]
  trackClick(action, {
    'action.event': actionEvent,
    ...(cardType && { 'content.cardType': cardType, 'content.paymentCode': paymentTypeId }),
  })
}

export const receiptReports = {
  open() {
    FirebaseService.logScreen('upload_receipt')
    logEvent('upload_receipt')
    trackPageView('upload_receipt')
  },
  howToUse() {
    logEvent('receipt_howtouse')
    trackClick('receipt_howtouse_click')
  },
  reset() {
    logEvent('receipt_reset_popup_OK')
    trackClick('receipt_reset_OK_click')
  },
  chooseMethod(method: PaymentMethod) {
    logEvent(hits[method.kind].event)
    trackMethod(method)
  },
  pressCamera: () => logEvent('pay_method_receipt_camera'),
  pressAlbum() {
    const details = { name: 'pay_method_receipt_album', MemberID: String(getMemberId()) }
    reportLater(() => firebaseAnalytics.logEvent('click_event', details))
  },
  submit(method: PaymentMethod) {
    const { submitEvent } = hits[method.kind]
    if (!submitEvent) return
    const hasNumber = method.kind === 'card' || method.kind === 'wallet'
    const memberId = getMemberId()
    const value = hasNumber ? `${memberId}_${method.paymentTypeId}` : memberId
    FirebaseService.logEvent(submitEvent, value)
    trackMethod(method)
  },
}

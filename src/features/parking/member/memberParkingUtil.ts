import type { ImageSourcePropType } from 'react-native'
import type { MemberId } from '@/core/member/memberReplies'
import { urls } from '@/core/requests/urls'
import { paymentGatewayService } from '@/features/cards/gateway/paymentGatewayService'
import type { PayType } from '@/features/cards/gateway/paymentMethodTypes'
import { getCardIconByCard } from '@/features/cards/gateway/paymentUtils'
import type { RegisteredCard } from '@/features/cards/gateway/registeredCard'
import { commonImages } from '@/ui/images'
import { rewardImages } from '@/ui/rewardImages'

export const getCardIcon = (cardType: RegisteredCard['cardType']): ImageSourcePropType =>
  getCardIconByCard({ cardType }) ?? rewardImages.IMG_MASTER_CARD_ICON

const payTypeIcons: Record<PayType, ImageSourcePropType> = {
  1: commonImages.IMG_PAY_VISA_MASTER,
  2: commonImages.IMG_PAY_WECHAT,
  3: commonImages.IMG_PAY_UNIONPAY,
}

export const getCardIconFromCardType = (payType: PayType) => payTypeIcons[payType]

/** Formats "YYYY/MM" as on a card. */
export function getDisplayCardExpiryDate(expiryDate: string): string {
  const [year = '', month = ''] = expiryDate.split('/')
  return `${month} / ${year.slice(-2)}`
}

type HostedCheckout = { sessionId: string; successIndicator: string; memberId: MemberId }

/** The page that registers a Visa card or Mastercard. */
export const hostedCheckout = ({ sessionId, successIndicator, memberId }: HostedCheckout) =>
  paymentGatewayService.getEnrollVisaMasterWebpageUrl(sessionId, successIndicator, memberId)

/** The page that registers a UnionPay card; its language code is the member service's. */
export const enrollUnionpay = ({
  memberId,
  vipLanguage,
}: {
  memberId: MemberId
  vipLanguage: string
}) => `${urls.paymentParkingUrl}/appgw/enroll?memberId=${memberId}&lang=${vipLanguage}`

/** The results that a page for registering a card posts. */
export const isCardAddedSuccessful = (result: unknown) => result === 1
export const isCardAddCancelled = (result: unknown) => result === 100

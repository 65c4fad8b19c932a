import type { MemberId } from '@/core/member/memberReplies'
import { AutopayOutstandingPopup } from '@/features/parking/member/AutopayOutstandingPopup'
import { useOutstandingFee } from './requests/useOutstandingFee'

/** Asks the member to pay a parking fee that could not be collected. */
export function OutstandingFee({ memberId }: { memberId: MemberId | undefined }) {
  const fee = useOutstandingFee(memberId)
  if (!fee) return null
  return (
    <AutopayOutstandingPopup
      isVisible
      outstandingAmt={fee.outstandingAmt}
      outstandingRecords={fee.outstandingRecords}
      onPayPress={() => void fee.pay()}
    />
  )
}

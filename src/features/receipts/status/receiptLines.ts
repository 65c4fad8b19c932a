import { i18n, type TextKey } from '@/core/language/i18n'
import type { SpendingTransaction } from '@/core/member/memberReplies'
import { getReceiptDate } from '@/core/values/dates'

type ReceiptLine = { label: TextKey; value: string | number }

const onDay = (label: TextKey, date?: string | null) => ({ label, value: getReceiptDate(date) })

/** The text of a receipt's row below the name of the shop: one line, or several if it is unfolded. */
export function getReceiptLines(
  { status, amount, createDate, approvalDate, receiptList }: SpendingTransaction,
  isExpanded: boolean,
): ReceiptLine[] {
  const receipt = receiptList[0]
  const spent: ReceiptLine = { label: 'txt_amount_hk', value: amount }
  const uploaded = onDay('txt_receipt_uploaded_on', createDate)
  if (status === 'W') {
    return isExpanded
      ? [onDay('txt_date_of_purchase', receipt?.receiptDate), spent, uploaded]
      : [uploaded]
  }
  if (status === 'A') {
    const approved = onDay('txt_approved_on', approvalDate)
    const received = onDay('txt_receipt_uploaded_on', receipt?.createDate)
    return isExpanded ? [approved, spent, received] : [approved]
  }
  const rejected = onDay('txt_rejected_on', approvalDate)
  return isExpanded ? [rejected, spent, uploaded] : [rejected]
}

/** The result of a receipt: the points for it, or the reason for its refusal. */
export function getOutcome({ status, earnedPoints, rejectReasonName }: SpendingTransaction) {
  if (status === 'R') return rejectReasonName
  const points = Number.parseInt(String(earnedPoints), 10)
  if (status !== 'A' || !(points > 0)) return null
  return i18n.t('txt_receipt_status_earn_point', { earnedPoints })
}

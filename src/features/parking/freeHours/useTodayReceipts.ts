import { useEffect, useEffectEvent } from 'react'
import { alertDialog } from '@/core/alertDialog'
import { i18n } from '@/core/language/i18n'
import { memberService } from '@/core/member/memberService'
import { getAlertText } from '@/core/requests/refusalText'
import { useReply } from '@/core/requests/useReply'
import { requireToken } from './requireMember'

const RELOAD_DELAY = 300

/**
 * The receipts that a member has uploaded today for a mall. As their status may change at any moment, they
 * are loaded again after each change and after each upload, until nothing is new.
 */
export function useTodayReceipts(mallId: number, hasUploaded: boolean, onUploadSeen: () => void) {
  const { content, error, isLoading, reload } = useReply(
    async () => {
      const token = await requireToken()
      if (!token) throw new Error('Nobody is logged in')
      return memberService.getTodayReceiptStatusByMallId(token, mallId)
    },
    answer => {
      const text = getAlertText(answer.error)
      if (text) alertDialog(i18n.t('txt_error'), text)
    },
  )

  const lookAgain = useEffectEvent(() => {
    if (hasUploaded) onUploadSeen()
    reload()
  })
  // Only the content is compared, because the rest of each reply is different.
  const receipts = content && JSON.stringify(content)
  useEffect(() => {
    if (!receipts) return
    const timer = setTimeout(() => lookAgain(), RELOAD_DELAY)
    return () => clearTimeout(timer)
  }, [receipts])
  useEffect(() => {
    if (!hasUploaded) return
    const timer = setTimeout(() => lookAgain(), RELOAD_DELAY)
    return () => clearTimeout(timer)
  }, [hasUploaded])

  return { receipts: content?.memberSpendingTransactionList, error, isLoading, reload }
}

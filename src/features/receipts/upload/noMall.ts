import { i18nTranslator } from '@/core/language/i18nHelpers'
import type { MemberMall } from '@/core/member/memberReplies'

/** The id of the entry that means that no mall is selected. */
export const NO_MALL_ID = -1

export function createNoMall(): MemberMall {
  const key = 'txt_upload_receipt_please_select_mall'
  return {
    mallId: NO_MALL_ID,
    nameLang1: i18nTranslator.en(key),
    nameLang2: i18nTranslator.tc(key),
    nameLang3: i18nTranslator.sc(key),
    mallType: '',
    logo: '',
    contactEmail: '',
    mallPhone: '',
  }
}

import type { ImageSourcePropType as Picture } from 'react-native'
import type { LanguageCode } from '@/core/language/languageCodes'

type Samples = Record<'receipt' | 'movieTicket' | 'slip' | 'noSlip', Picture>

export const receiptPictures: Record<LanguageCode, Samples> = {
  en: {
    receipt: require('@/assets/images/sample_receipt.png') as Picture,
    movieTicket: require('@/assets/images/icon_upload_receipt_movie.png') as Picture,
    slip: require('@/assets/images/upload_eletronic_en.png') as Picture,
    noSlip: require('@/assets/images/payment_ticket_en.png') as Picture,
  },
  tc: {
    receipt: require('@/assets/images/sample_receipt_tc.png') as Picture,
    movieTicket: require('@/assets/images/icon_upload_receipt_movie_tc.png') as Picture,
    slip: require('@/assets/images/upload_eletronic_zh.png') as Picture,
    noSlip: require('@/assets/images/payment_ticket_zh.png') as Picture,
  },
  sc: {
    receipt: require('@/assets/images/sample_receipt_sc.png') as Picture,
    movieTicket: require('@/assets/images/icon_upload_receipt_movie_sc.png') as Picture,
    slip: require('@/assets/images/upload_electronic_cn.png') as Picture,
    noSlip: require('@/assets/images/payment_ticket_cn.png') as Picture,
  },
}

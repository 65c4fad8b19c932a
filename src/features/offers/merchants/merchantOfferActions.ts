import { createAction } from '@reduxjs/toolkit'
import type { MerchantOffer } from './merchantOffersDBHelper'

/** What screens ask for. */
export const actionCreators = {
  /** Makes an offer the one that its detail page shows; without the record it is looked up. */
  requestMerchantOfferDetail: createAction(
    'MERCHANT_OFFER_DETAIL_REQUEST',
    (id: number, merchantOffer: MerchantOffer | null = null) => ({
      payload: { id, merchantOffer },
    }),
  ),
}

import { createAction } from '@reduxjs/toolkit'
import type { Offer } from './offersDBHelper'

/** What screens ask for. */
export const actionCreators = {
  /** Makes an offer the one that its detail page shows; without the record it is looked up. */
  requestOfferDetail: createAction(
    'OFFER_DETAIL_REQUEST',
    (offerId: number, mallId: number, offer: Offer | null = null) => ({
      payload: { offerId, mallId, offer },
    }),
  ),
}

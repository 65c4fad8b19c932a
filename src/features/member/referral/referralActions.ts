import { createAction } from '@reduxjs/toolkit'

export type Referral = {
  /** Write-only. */
  link: string
  /** Write-only. */
  onlineDate: Date | null
  /** Write-only. */
  offlineDate: Date | null
}

export const referral = {
  request: createAction('REFERRAL_REQUEST'),
  loaded: createAction<Referral>('REFERRAL_REQUEST_SUCCESS'),
  failed: createAction<unknown>('REFERRAL_REQUEST_ERROR'),
}

export const referralActions = { fetchReferral: referral.request }

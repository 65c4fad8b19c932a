import { fileHeader } from '@/core/requests/headers'
import { request } from '@/core/requests/request'
import { urls } from '@/core/requests/urls'

export type ReferralFile = {
  link: string
  /** "YYYY-MM-DD HH:mm:ss", or empty, like the other one. */
  onlineDate?: string | null
  offlineDate?: string | null
}

export const referralService = {
  async fetchReferral(): Promise<ReferralFile> {
    return request({ method: 'GET', url: urls.referralUrl, headers: fileHeader })
  },
}

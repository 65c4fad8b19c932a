import { fileHeader } from '@/core/requests/headers'
import { optional, or, shape, text, type ValueOf } from '@/core/requests/readers'
import { request, unasked } from '@/core/requests/request'
import { urls } from '@/core/requests/urls'

const referralFile = shape({
  link: or(text, ''),
  /** "YYYY-MM-DD HH:mm:ss", or empty, like the other one. */
  onlineDate: optional(text),
  offlineDate: optional(text),
})
export type ReferralFile = ValueOf<typeof referralFile>

export const referralService = {
  /** Silent, because the member zone also works without it, and repeats the request at each visit. */
  async fetchReferral(): Promise<ReferralFile> {
    const headers = fileHeader
    const record = { method: 'GET', url: urls.referralUrl, headers } as const
    return request(record, referralFile, unasked)
  },
}

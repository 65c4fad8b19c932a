import {
  anything,
  langText,
  list,
  named,
  optional,
  shape,
  type ValueOf,
  withPartnerField,
} from '@/core/requests/readers'
import { request, unasked } from '@/core/requests/request'
import { urls } from '@/core/requests/urls'

export const aboutUsFile = withPartnerField(
  'mensori_tnc',
  /^(?!vittly_).*_tnc$/,
  shape({
    comment_form_webview: optional(list(shape({ comment_form_webview: langText }))),
    /** The terms of the restaurant partner, and of the second one, each under the partner's name. */
    vittly_tnc: optional(list(shape({ vittly: langText }))),
    mensori_tnc: optional(list(named(langText))),
  }),
)
/** Links that the operators publish; each list has one entry. */
export type AboutUs = ValueOf<typeof aboutUsFile>

export const aboutUsService = {
  /** The whole file, for the phone's copy. Silent, as only links need it, and they show a failure. */
  async fetchAboutUs(): Promise<unknown> {
    const record = { method: 'GET', url: urls.aboutUsUrl } as const
    return request(record, anything, unasked)
  },
}

import type { LangText } from '@/core/database/records'
import { request } from '@/core/requests/request'
import { urls } from '@/core/requests/urls'

/** Links that the operators publish; each list has one entry. The file may hold more. */
export type AboutUs = {
  comment_form_webview?: { comment_form_webview?: LangText }[]
  /** The terms of the restaurant partner, and those of its second service. */
  vittly_tnc?: { vittly?: Partial<LangText> }[]
  mensori_tnc?: { mensori?: Partial<LangText> }[]
}

export const aboutUsService = {
  async fetchAboutUs(): Promise<AboutUs> {
    return request({ method: 'GET', url: urls.aboutUsUrl })
  },
}

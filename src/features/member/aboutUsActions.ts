import { createAction } from '@reduxjs/toolkit'
import type { LangText } from '@/core/database/records'

/** Links that the operators publish; each list has one entry. The file may hold more. */
export type AboutUs = {
  comment_form_webview?: { comment_form_webview?: LangText }[]
}

export const aboutUsActions = {
  requestAboutUs: createAction('ABOUT_US_REQUEST'),
}

export const aboutUsAnswers = {
  aboutUsLoaded: createAction<{ aboutUs: AboutUs }>('ABOUT_US_SUCCESS'),
  aboutUsFailed: createAction<{ error: unknown }>('ABOUT_US_ERROR'),
}

import { createAction } from '@reduxjs/toolkit'
import type { AboutUs } from './aboutUsService'

/** What screens ask for. */
export const aboutUsActions = {
  requestAboutUs: createAction('ABOUT_US_REQUEST'),
}

/** What the workers answer. */
export const aboutUsAnswers = {
  aboutUsLoaded: createAction<{ aboutUs: AboutUs }>('ABOUT_US_SUCCESS'),
  aboutUsFailed: createAction<{ error: unknown }>('ABOUT_US_ERROR'),
}

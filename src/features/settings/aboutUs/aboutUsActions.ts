import { createAction } from '@reduxjs/toolkit'
import type { AboutUs } from './aboutUsService'

export const aboutUs = {
  request: createAction('ABOUT_US_REQUEST'),
  loaded: createAction<AboutUs>('ABOUT_US_SUCCESS'),
  failed: createAction<unknown>('ABOUT_US_ERROR'),
}

export const aboutUsActions = { requestAboutUs: aboutUs.request }

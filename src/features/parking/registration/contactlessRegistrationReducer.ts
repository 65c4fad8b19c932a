import { createReducer } from '@reduxjs/toolkit'
import type { Mall } from '@/core/database/records'
import type { RegistrationOutcome } from '@/features/parking/rules/registrationOutcomes'
import { carInputMallList, contactlessRegistration } from './contactlessRegistrationActions'

export const NO_MALL = -1

/** The first entry of the list means that no mall is selected. */
export type ListedMall = { id: typeof NO_MALL } | Mall

type ContactlessRegistrationState = {
  status: RegistrationOutcome | null
  message?: string
  isLoading: boolean
  error: unknown
}

type CarInputDataState = {
  mallList: ListedMall[] | null
  isLoading: boolean
  /** Write-only. */
  error: unknown
}

declare module '@/core/state' {
  interface AppState {
    /** Write-only. */
    contactlessRegistration: ContactlessRegistrationState
    carInputData: CarInputDataState
  }
}

const noRegistration: ContactlessRegistrationState = { status: null, isLoading: false, error: null }

export const contactlessRegistrationReducer = createReducer(noRegistration, builder => {
  builder
    .addCase(contactlessRegistration.request, () => ({ ...noRegistration, isLoading: true }))
    .addCase(contactlessRegistration.reset, () => noRegistration)
    .addCase(contactlessRegistration.finished, (state, { payload }) => {
      Object.assign(state, payload, { isLoading: false })
    })
})

const noMalls: CarInputDataState = { mallList: null, isLoading: false, error: null }

export const carInputDataReducer = createReducer(noMalls, builder => {
  builder
    .addCase(carInputMallList.request, () => ({ ...noMalls, isLoading: true }))
    .addCase(carInputMallList.finished, (state, { payload }) => {
      Object.assign(state, payload, { isLoading: false })
    })
})

import type { Reducer } from '@reduxjs/toolkit'
import type { AppState } from './state'
import type { Worker } from './workers'

/** What a feature brings to the app. */
export type Feature = {
  reducers?: { [Slice in keyof AppState]?: Reducer<AppState[Slice]> }
  /** By slice; one that asks for nothing has an empty list. */
  workers?: Record<string, readonly Worker[]>
}

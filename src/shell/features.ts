import type { Reducer } from '@reduxjs/toolkit'
import type { Feature, Route } from '@/core/feature'
import type { RouteName } from '@/core/navigation'
import type { AppState } from '@/core/state'
import type { Worker } from '@/core/workers'
import { account } from '@/features/account/feature'
import { dining } from '@/features/dining/feature'
import { events } from '@/features/events/feature'
import { home } from '@/features/home/feature'
import { inbox } from '@/features/inbox/feature'
import { malls } from '@/features/malls/feature'
import { member } from '@/features/member/feature'
import { offers } from '@/features/offers/feature'
import { parking } from '@/features/parking/feature'
import { payment } from '@/features/payment/feature'
import { receipts } from '@/features/receipts/feature'
import { redemption } from '@/features/redemption/feature'
import { rewards } from '@/features/rewards/feature'
import { settings } from '@/features/settings/feature'
import { shell } from './feature'

/** `as const` keeps the features' types apart, which an ordinary list would merge. */
const features = [
  shell,
  inbox,
  settings,
  malls,
  account,
  events,
  offers,
  rewards,
  dining,
  receipts,
  parking,
  payment,
  redemption,
  home,
  member,
] as const

type One = (typeof features)[number]
type PartOf<One, Part extends string> = One extends Record<Part, infer Records> ? Records : never
type AllOf<Union> = (Union extends unknown ? (one: Union) => void : never) extends (
  all: infer All,
) => void
  ? All
  : never

/** Merges one part of all features. Its type shows if something is missing. */
const join = <Part extends keyof Feature>(part: Part) =>
  Object.assign({}, ...features.map((feature: Feature) => feature[part])) as AllOf<
    PartOf<One, Part>
  >

export const reducers: { [Slice in keyof AppState]: Reducer<AppState[Slice]> } = join('reducers')

const workersBySlice: Record<keyof AppState, readonly Worker[]> = join('workers')
export const workers = Object.values(workersBySlice).flat()

export const routes: { [Name in RouteName]: Route<Name> } = join('routes')

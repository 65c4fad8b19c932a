import { createAction } from '@reduxjs/toolkit'
import type { MemberId } from '@/core/member/memberReplies'
import type { RegistrationOutcome } from '@/features/parking/rules/registrationOutcomes'
import type { ListedMall } from './contactlessRegistrationReducer'

export type CarRegistration = {
  token: string
  memberId: MemberId
  /** The plate in capitals. */
  lpn: string
  /** 1 Octopus, 2 credit card, 3 UnionPay. */
  cardType: number
  cardNo: string
  /** The mall where the car is parked now; -1 if it is not parked. */
  selectedMallId: number
}

/** Without an error, the message is for the member, if there is one. */
export type RegistrationResult = { status: RegistrationOutcome } & (
  { message: string } | { error: unknown }
)

export const contactlessRegistration = {
  request: createAction<CarRegistration>('CONTACTLESS_REGISTRATION_REQUEST'),
  finished: createAction<RegistrationResult>('CONTACTLESS_REGISTRATION_FINISHED'),
  reset: createAction('CONTACTLESS_REGISTRATION_RESET'),
}

export const carInputMallList = {
  request: createAction('CAR_INPUT_MALL_LIST_REQUEST'),
  finished: createAction<{ mallList: ListedMall[] } | { error: unknown }>(
    'CAR_INPUT_MALL_LIST_FINISHED',
  ),
}

export const contactlessRegistrationActions = {
  requestContactlessRegistration: contactlessRegistration.request,
  resetContactlessRegistration: contactlessRegistration.reset,
  requestMallList: carInputMallList.request,
}

export const failContactlessRegistration = 'failed'
/** The plate is registered, and the car was found in a car park. */
export const successContactlessRegistration = 'success'
/** The same in a mall whose car parks only tell where a car is parked. */
export const successForOnlyCarSearchContactlessRegistration = 'successForOnlyCarSearch'
export const hasNoParkedCar = 'hasNoParkedCar'

export type RegistrationOutcome =
  | typeof failContactlessRegistration
  | typeof successContactlessRegistration
  | typeof successForOnlyCarSearchContactlessRegistration
  | typeof hasNoParkedCar

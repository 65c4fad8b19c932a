import { worker } from '@/core/workers'
import { mallDBHelper } from '@/features/malls/records/mallDBHelper'
import { failContactlessRegistration } from '@/features/parking/rules/registrationOutcomes'
import { carInputMallList, contactlessRegistration } from './contactlessRegistrationActions'
import { NO_MALL } from './contactlessRegistrationReducer'

export const carInfoInputWorkers = [
  worker(contactlessRegistration.request, async ({ payload }, { dispatch }) => {
    const result = await import('./registerCar')
      .then(({ registerCar }) => registerCar(payload, dispatch))
      .catch((error: unknown) => ({ status: failContactlessRegistration, error }) as const)
    return dispatch(contactlessRegistration.finished(result))
  }),
  worker(carInputMallList.request, (_action, { dispatch }) => {
    try {
      const mallList = [{ id: NO_MALL } as const, ...mallDBHelper.fetchMalls()]
      return dispatch(carInputMallList.finished({ mallList }))
    } catch (error) {
      return dispatch(carInputMallList.finished({ error }))
    }
  }),
]

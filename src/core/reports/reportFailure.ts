import { type FailureReply, textOf } from '@/core/requests/requestFailure'
import { crashReportErrorIds } from './crashReportErrorIds'
import { crashReports } from './crashReports'

/** Of a server's refusal the status is enough: its body may say who asked. */
function describe(error: unknown): string {
  const { status } = (error ?? {}) as Partial<FailureReply>
  return JSON.stringify(status === undefined ? textOf(error) : { status })
}

/** Notes a failure that nobody has to hear of: `work.catch(logFailure('The badge was not cleared'))`. */
export const logFailure = (trouble: string) => (error: unknown) =>
  crashReports.log(`${trouble}: ${describe(error)}`)

/** Tells the crash reporter of a failure that the app has caught and goes on after. */
export function reportFailure(errorId: number, source: string, error: unknown) {
  crashReports.log(describe(error))
  crashReports.recordError(errorId, source)
}

export function reportWorkerFailure(error: unknown) {
  reportFailure(crashReportErrorIds.WORKER_SAGA_ERROR, 'WorkerSaga Error', error)
}

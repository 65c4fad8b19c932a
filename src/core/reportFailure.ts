import { crashReporter } from '@/platform/crashReporter'
import { crashReportErrorIds } from './crashReportErrorIds'
import { type FailureReply, textOf } from './requestFailure'

/** Tells the crash reporter of a failure that the app has caught and goes on after. */
export function reportFailure(errorId: number, source: string, error: unknown) {
  // Of a server's refusal the status is enough: its body may say who asked.
  const { status } = (error ?? {}) as Partial<FailureReply>
  crashReporter.log(JSON.stringify(status === undefined ? textOf(error) : { status }))
  crashReporter.recordError(errorId, source)
}

export function reportWorkerFailure(error: unknown) {
  reportFailure(crashReportErrorIds.WORKER_SAGA_ERROR, 'WorkerSaga Error', error)
}

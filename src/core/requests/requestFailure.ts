/** What the server answered when it refused a request. */
export type FailureReply = { status: number; data: unknown; headers: Record<string, string> }

/** The server's reply, or the error's text. Plain data for the store, without anything that was sent. */
export type RequestFailure = FailureReply | string

export function textOf(error: unknown): string {
  const { message } = (error ?? {}) as { message?: unknown }
  return typeof message === 'string' ? message : String(error)
}

const statusOf = (failure: unknown) => ((failure ?? {}) as { status?: unknown }).status

/** Whether a service says that it has failed. It may have carried out the order all the same. */
export const isFault = (reply: unknown) => ['F000', 'M000'].includes(String(statusOf(reply)))

/** After no answer, a fault, a time-out or a conflict, an order may have been carried out all the same. */
export function isAnswerLost(failure: unknown): boolean {
  const status = statusOf(failure)
  if (typeof status === 'number') return status >= 500 || status === 408 || status === 409
  return typeof status !== 'string' || isFault(failure)
}

/** What the server answered when it refused a request. */
export type FailureReply = { status: number; data: unknown; headers: Record<string, string> }

/** The server's reply, or the error's text. Plain data for the store, without anything that was sent. */
export type RequestFailure = FailureReply | string

export function textOf(error: unknown): string {
  const { message } = (error ?? {}) as { message?: unknown }
  return typeof message === 'string' ? message : String(error)
}

/** After no answer or a server error, a request may have been carried out all the same. */
export function isAnswerLost(failure: unknown): boolean {
  const { status } = (failure ?? {}) as { status?: unknown }
  return typeof status === 'number' ? status >= 500 : typeof status !== 'string'
}

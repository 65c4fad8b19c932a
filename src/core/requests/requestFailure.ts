/** What the server answered when it refused a request. */
export type FailureReply = { status: number; data: unknown; headers: Record<string, string> }

/**
 * What a failed request throws: the server's reply, or the error's text if there was none. It is put into the
 * state store, so it is plain data and contains nothing that was sent.
 */
export type RequestFailure = FailureReply | string

export function textOf(error: unknown): string {
  const { message } = (error ?? {}) as { message?: unknown }
  return typeof message === 'string' ? message : String(error)
}

/**
 * Whether a failed request may have been carried out all the same. That is possible after no answer or a
 * server error, but not after a refusal.
 */
export function isAnswerLost(failure: unknown): boolean {
  const { status } = (failure ?? {}) as { status?: unknown }
  return typeof status === 'number' ? status >= 500 : typeof status !== 'string'
}

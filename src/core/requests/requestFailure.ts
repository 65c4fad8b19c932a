/** What the server answered when it refused a request. */
export type FailureReply = { status: number; data: unknown; headers: Record<string, string> }

/**
 * What callers of a failed request catch: the server's reply, or the failure's text when there was
 * none. It goes into the state store as it is, so it is plain data and holds nothing that was sent.
 */
export type RequestFailure = FailureReply | string

export function textOf(error: unknown): string {
  const { message } = (error ?? {}) as { message?: unknown }
  return typeof message === 'string' ? message : String(error)
}

/**
 * Whether a request that has failed may have been done all the same: silence and a broken service leave that
 * open, a refusal does not.
 */
export function isAnswerLost(failure: unknown): boolean {
  const { status } = (failure ?? {}) as { status?: unknown }
  return typeof status === 'number' ? status >= 500 : typeof status !== 'string'
}

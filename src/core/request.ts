import { crashReporter } from '@/platform/crashReporter'
import axios, { type AxiosResponse, isAxiosError } from 'axios'
import { REQUEST_TIMEOUT } from './constants'
import { crashReportErrorIds } from './crashReportErrorIds'
import type { HeaderSet } from './headers'
import { NavigationService } from './navigation'
import { checkAndShowNetworkAlert, networkDialog } from './networkAlerts'
import { type RequestFailure, textOf } from './requestFailure'

declare module './navigation' {
  interface RouteParams {
    LoginConfirm: undefined
  }
}

export type RequestRecord = {
  method: 'GET' | 'POST'
  url: string
  headers?: HeaderSet
  /** Sent as JSON; fields that are undefined are left out. */
  data?: object
  responseType?: 'json' | 'text'
}

export type RequestOptions = {
  /** In milliseconds; 0 stands for the usual time-out. */
  customTimeout?: number
  notShowTimeOutDialog?: boolean
  /** A failure answers with nothing, without an alert. */
  resolveIfError?: boolean
  /** An expired login does not open the page that ends the session. */
  ignoreStatusCheck?: boolean
}

/** The request as it was sent, which comes back with its reply. */
export type SentRequest = {
  url: string
  method: string
  headers: Record<string, string>
  /** The body's JSON text; left out when it holds a password. */
  data?: string
}

/** The reply of the member service and of most others; "S000" is success. */
export type ResponseEnvelope<Content = unknown> = {
  status: string
  message: string | string[]
  content: Content
  config?: SentRequest
}

/**
 * Sends one request to a back end and answers with the reply's body, whatever its status. It fails
 * with a `RequestFailure`.
 */
export function request<Reply>(
  record: RequestRecord,
  options: RequestOptions & { resolveIfError: true },
): Promise<Reply | undefined>
export function request<Reply>(
  record: RequestRecord,
  options?: RequestOptions & { resolveIfError?: false },
): Promise<Reply>
export async function request(
  record: RequestRecord,
  options: RequestOptions = {},
): Promise<unknown> {
  // Crash reports leave the phone: they name a request, and never what it carries.
  crashReporter.log(`Request: ${nameOf(record)}`)
  try {
    const reply = await send(record, options)
    handleStatus(reply.data, record, options)
    return withSentRequest(reply, record)
  } catch (error) {
    crashReporter.log(`Respone onError: ${describe(error)}`)
    crashReporter.recordError(crashReportErrorIds.API_ON_ERROR, record.url)
    if (options.resolveIfError) return undefined
    // eslint-disable-next-line @typescript-eslint/only-throw-error -- plain data, for the store
    throw toFailure(error)
  }
}

async function send(
  record: RequestRecord,
  options: RequestOptions,
): Promise<AxiosResponse<unknown>> {
  try {
    return await axios.request({
      ...record,
      responseType: record.responseType ?? 'json',
      timeout: options.customTimeout || REQUEST_TIMEOUT,
    })
  } catch (error) {
    crashReporter.log(`Error RequestFrom: ${nameOf(record)}`)
    crashReporter.log(`Respone: ${describe(error)}`)
    crashReporter.recordError(crashReportErrorIds.API_TRANSPORT_ERROR, record.url)
    if (!options.notShowTimeOutDialog && !options.resolveIfError) {
      checkAndShowNetworkAlert(error, record.url)
    }
    throw error
  }
}

function handleStatus(body: unknown, record: RequestRecord, options: RequestOptions) {
  const { status, message } = (body ?? {}) as Partial<ResponseEnvelope>
  const isLogin = /\/member\/login/i.test(record.url)
  const isSessionOver = status === 'F002' || (status === 'F006' && !isLogin)
  if (isSessionOver && !options.ignoreStatusCheck) NavigationService.navigate('LoginConfirm')

  if (status === 'F000' && message) {
    reportReply(body, record, crashReportErrorIds.API_F000_ERROR)
  } else if (status === 'M000') {
    networkDialog()
    reportReply(body, record, crashReportErrorIds.API_M000_ERROR)
  }
}

function reportReply(body: unknown, record: RequestRecord, errorId: number) {
  crashReporter.log(`Error Request From: ${nameOf(record)}`)
  crashReporter.log(`Respone: ${JSON.stringify(body, null, 2)}`)
  crashReporter.recordError(errorId, record.url)
}

function withSentRequest(
  { data: body, config }: AxiosResponse<unknown>,
  record: RequestRecord,
): unknown {
  if (typeof body !== 'object' || body === null || Array.isArray(body)) return body
  const { method, url, data } = record
  const sent: SentRequest = { method, url, headers: toPlainHeaders(config.headers) }
  if (typeof config.data === 'string' && !holdsPassword(data)) sent.data = config.data
  return { ...body, config: sent }
}

/** Replies are kept whole in the state store, where a password has no business. */
function holdsPassword(data: object = {}): boolean {
  return Object.keys(data).some(field => /password/i.test(field))
}

function toFailure(error: unknown): RequestFailure {
  if (!isAxiosError<unknown>(error) || !error.response) return textOf(error)
  const { status, data, headers } = error.response
  return { status, data, headers: toPlainHeaders(headers) }
}

function toPlainHeaders(headers: object): Record<string, string> {
  return Object.fromEntries(Object.entries(headers).map(([name, value]) => [name, String(value)]))
}

const nameOf = ({ method, url }: RequestRecord) => `${method} ${url}`

function describe(error: unknown): string {
  const { code, response } = isAxiosError(error) ? error : {}
  return [code, textOf(error), response?.status].filter(Boolean).join(' ')
}

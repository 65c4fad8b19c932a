import { sha256 } from './core/checks'
import { keyOf } from './keys'
import { createBackend, type BackendOptions } from './server'

export type Reply = { status: string; message: string[]; content: unknown }

type Options = { method?: string; headers?: Record<string, string>; body?: unknown }

/** Starts a stand-in on a free port, for tests that send requests like the app. */
export async function startTestBackend(options?: BackendOptions) {
  const app = await createBackend(options)
  const origin = await app.listen({ port: 0, host: '127.0.0.1' })

  function call(path: string, { method, headers, body }: Options = {}): Promise<Response> {
    const isJson = typeof body === 'object' && !(body instanceof FormData)
    return fetch(origin + path, {
      method: method ?? (body === undefined ? 'GET' : 'POST'),
      headers: { ...(isJson && { 'content-type': 'application/json' }), ...headers },
      body: isJson ? JSON.stringify(body) : (body as BodyInit | undefined),
    })
  }

  const json = async <Answer>(path: string, options?: Options) =>
    (await (await call(path, options)).json()) as Answer

  return {
    origin,
    call,
    json,
    /** Logs a member in, by default Julian Ho, and returns the token. */
    async logIn(phone = '60000001', password = 'Vantor88'): Promise<string> {
      const headers = { 'x-api-key': keyOf('MEMBER_API_KEY') }
      const body = { phonePrefix: '852', phone, password }
      const reply = await json<Reply>('/member-api/eng/member/login', { headers, body })
      return reply.content as string
    },
    /** Sends a request to the member service as this member. */
    askAs: <Answer = Reply>(token: string, path: string, body: object = {}, language = 'eng') =>
      json<Answer>(`/member-api/${language}${path}`, { headers: signedHeaders(token), body }),
    close: () => app.close(),
  }
}

/** The headers of the app's signed calls. */
export function signedHeaders(token: string): Record<string, string> {
  const [key, time] = [keyOf('MEMBER_API_KEY'), String(Date.now())]
  return {
    'x-api-key': key,
    'x-api-token': token,
    'x-timestamp': time,
    'x-api-sign': sha256(`${key}:${time}:${token}`),
  }
}

/** Those of the pickup partner's orders, which are signed for its service. */
export function orderHeaders(key = 'REWARD_PAYMENT_API_KEY'): Record<string, string> {
  const time = String(Date.now())
  return {
    'x-api-key': keyOf(key),
    'x-service': 'FOOD_ORDER',
    'x-timestamp': time,
    'x-api-sign': sha256(`${keyOf(key)}-${time}-FOOD_ORDER`),
  }
}

export type TestBackend = Awaited<ReturnType<typeof startTestBackend>>

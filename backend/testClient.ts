import { createBackend, type BackendOptions } from './server'

type Options = { method?: string; headers?: Record<string, string>; body?: unknown }

/** Starts a stand-in on a free port, for tests that talk to it as the app does. */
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

  return {
    origin,
    call,
    json: async <Reply>(path: string, options?: Options) =>
      (await (await call(path, options)).json()) as Reply,
    close: () => app.close(),
  }
}

export type TestBackend = Awaited<ReturnType<typeof startTestBackend>>

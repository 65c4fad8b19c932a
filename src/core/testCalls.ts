import * as networkAlerts from '@/core/requests/networkAlerts'

type Find = (url: string, data: unknown) => unknown

const readBody = (body: unknown): unknown => (typeof body === 'string' ? JSON.parse(body) : body)

/** For tests: answers all requests with what `find` returns. An error stands for a lost connection. */
export function answerCalls(find: Find) {
  jest.spyOn(networkAlerts, 'networkDialog').mockImplementation()
  jest.spyOn(networkAlerts, 'checkAndShowNetworkAlert').mockImplementation()
  return jest.spyOn(globalThis, 'fetch').mockImplementation(async (url, init) => {
    const body = await find(url as string, readBody(init?.body))
    if (body instanceof Error) throw body
    return new Response(JSON.stringify(body))
  })
}

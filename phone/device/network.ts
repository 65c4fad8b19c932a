import { SharedObject } from '../expoClasses'
import type { Log } from '../log'

export const createNetwork = () => ({
  isOnline: true,
  /** Android reports a network of an unknown kind as not connected, though it reaches the internet. */
  isKindKnown: true,
  /** The number of requests that have no answer yet. */
  pending: 0,
})

type Request = { method: string; headers: [string, string][]; redirect: 'follow' | 'error' }

export function networkAnswers(network: ReturnType<typeof createNetwork>, log: Log) {
  class NativeResponse extends SharedObject {
    answer = new Response()
    content = Buffer.from('')
    get status() {
      return this.answer.status
    }
    get statusText() {
      return this.answer.statusText
    }
    get url() {
      return this.answer.url
    }
    get redirected() {
      return this.answer.redirected
    }
    get _rawHeaders() {
      return [...this.answer.headers]
    }
    async text() {
      return this.content.toString()
    }
    async startStreaming() {
      return this.content
    }
    cancelStreaming() {}
  }

  class NativeRequest extends SharedObject {
    private readonly stop = new AbortController()
    constructor(private readonly response: NativeResponse) {
      super()
    }
    cancel() {
      this.stop.abort()
    }
    async start(url: string, request: Request, body: Uint8Array | null) {
      if (!network.isOnline) throw new Error('There is no connection')
      const content = body ? Buffer.from(body) : undefined
      network.pending++
      try {
        const answer = await fetch(url, { ...request, body: content, signal: this.stop.signal })
        log.note(`${request.method} ${url} ${answer.status}`)
        this.response.content = Buffer.from(await answer.arrayBuffer())
        this.response.answer = answer
      } finally {
        network.pending--
      }
    }
  }

  return {
    expo: {
      ExpoNetwork: {
        getNetworkStateAsync: async () => ({
          isConnected: network.isOnline && network.isKindKnown,
          isInternetReachable: network.isOnline,
        }),
      },
      ExpoFetchModule: { NativeRequest, NativeResponse },
    },
  }
}

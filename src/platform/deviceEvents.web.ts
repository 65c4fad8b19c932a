import { createChannel } from './channel'
import { standInAddress } from './standIn'

/** A message as the stand-in's push platform delivers it. */
export type DeliveredMessage = { messageId: string; data: Record<string, unknown> }

const TOKEN_KEY = 'deviceToken'

/** Names this browser to the stand-in, as a phone's maker names a phone. */
export function getDeviceToken(): string {
  const stored = localStorage.getItem(TOKEN_KEY)
  if (stored) return stored
  const bytes = crypto.getRandomValues(new Uint8Array(16))
  const token = Array.from(bytes, byte => byte.toString(16).padStart(2, '0')).join('')
  localStorage.setItem(TOKEN_KEY, token)
  return token
}

let stream: EventSource | null = null

function connect(): void {
  if (stream || standInAddress === null) return
  stream = new EventSource(`${standInAddress}/_device/events?token=${getDeviceToken()}`)
  for (const [name, channel] of Object.entries(deviceEvents)) {
    stream.addEventListener(name, ({ data }: MessageEvent<string>) => {
      channel.send(JSON.parse(data) as never)
    })
  }
}

/**
 * What happens to a phone from outside: messages arrive, somebody taps one, the system opens a link.
 * In a browser the stand-in plays that part, over one connection that the first listener opens.
 */
export const deviceEvents = {
  push: createChannel<DeliveredMessage>(connect),
  tap: createChannel<DeliveredMessage>(connect),
  link: createChannel<{ url: string }>(connect),
}

import { getBrowserId } from './browserId.web'
import { createChannel } from './channel'
import type { RawPushMessage } from './push'
import { standInAddress } from './standIn'

/** The name of this browser on the stand-in's push platform. */
export const getDeviceToken = () => `browser-${getBrowserId()}`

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

/** For a browser the stand-in sends these events, over one connection that the first listener opens. */
export const deviceEvents = {
  push: createChannel<RawPushMessage>(connect),
  tap: createChannel<RawPushMessage>(connect),
  link: createChannel<{ url: string }>(connect),
}

import files from '@fastify/static'
import type { FastifyInstance, FastifyRequest } from 'fastify'
import { join } from 'node:path'

const PREFIX = '/videos/'

/** The sample world's videos. Players load them in parts. */
export async function addVideos(app: FastifyInstance): Promise<void> {
  const root = join(__dirname, '../../world/videos')
  await app.register(files, { root, prefix: PREFIX, decorateReply: false, maxAge: '1d' })
}

/** The file that the client can play: free builds of Chromium can't play MP4, iPhones can't play WebM. */
export function pathOfVideo(name: string, { headers }: FastifyRequest): string {
  const playsWebM = /Chrome\/|Firefox\//.test(headers['user-agent'] ?? '')
  return `${PREFIX}${name}.${playsWebM ? 'webm' : 'mp4'}`
}

import files from '@fastify/static'
import type { FastifyInstance, FastifyRequest } from 'fastify'
import { join } from 'node:path'

const PREFIX = '/videos/'

/** The sample world's films, which players ask for piece by piece. */
export async function addVideos(app: FastifyInstance): Promise<void> {
  const root = join(__dirname, '../../world/videos')
  await app.register(files, { root, prefix: PREFIX, decorateReply: false, maxAge: '1d' })
}

/** A film in the form that plays for whoever asks: free builds of Chromium have no MP4, iPhones no WebM. */
export function pathOfVideo(name: string, { headers }: FastifyRequest): string {
  const playsWebM = /Chrome\/|Firefox\//.test(headers['user-agent'] ?? '')
  return `${PREFIX}${name}.${playsWebM ? 'webm' : 'mp4'}`
}

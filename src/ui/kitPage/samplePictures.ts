import { buildSettings } from '@/core/buildSettings'

/** A picture of the stand-in's sample world. */
export function samplePicture(path: string) {
  return { uri: `${buildSettings.BACKEND_URL || backendOfContent()}/pictures/${path}?w=400` }
}

const backendOfContent = () => buildSettings.API_BASE_URL.replace(/\/content\/$/, '')

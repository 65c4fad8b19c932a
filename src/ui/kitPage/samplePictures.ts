import { standInAddress } from '@/platform/standIn'

/** A picture of the stand-in's sample world. */
export function samplePicture(path: string) {
  return { uri: `${standInAddress}/pictures/${path}?w=400` }
}

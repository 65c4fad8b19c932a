import { fitPicture } from '@/platform/fitPicture'

/** The longest side of a picture that the member service accepts, in pixels. */
const LONGEST_SIDE = 2000

export const UploadImageHelper = {
  convertToSupportedUploadImage: (uri: string): Promise<{ uri: string }> =>
    fitPicture(uri, LONGEST_SIDE),
}

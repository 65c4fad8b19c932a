import type { findReadyProportion as find } from './readyProportion'

/** A browser knows the size of pictures that it has shown on this page. */
export const findReadyProportion: typeof find = uri => {
  const picture = new Image()
  picture.src = uri
  return picture.complete && picture.naturalWidth > 0
    ? picture.naturalHeight / picture.naturalWidth
    : undefined
}

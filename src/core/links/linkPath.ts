/** A link of the app's own scheme: `dizeveredid://<host>/<segment>/<segment>`. */
type Link = { host: string; path: string }

/**
 * Reads a link, which may be encoded as a whole. Browsers and phones disagree on the parts of an
 * address whose scheme is not their own, so this does not ask them.
 */
export function parseLink(decodedLink: string): Link | null {
  const parts = /^[a-z][a-z\d+.-]*:\/\/([^/?#]*)([^?#]*)/i.exec(decodedLink)
  return parts && { host: parts[1]!.toLowerCase(), path: parts[2]! }
}

export function decodeLink(link: string): string | null {
  try {
    return decodeURIComponent(link)
  } catch {
    return null
  }
}

/** The texts behind each "/"; none for an empty path and for one that only ends the host. */
export function segmentsOf(path: string): string[] {
  return path === '/' ? [] : path.split('/').slice(1)
}

/** The segments as ids, which words may follow: "123-summer". One that is missing or no id is NaN. */
export function idsOf(path: string): [first: number, second: number] {
  const [first = '', second = ''] = segmentsOf(path)
  return [Number.parseInt(first, 10), Number.parseInt(second, 10)]
}

/** A link of the app's own scheme: `dizeveredid://<host>/<segment>/<segment>`. */
type Link = { host: string; path: string }

/** Does not use `URL`, as browsers and phones disagree on how to split an address of an unknown scheme. */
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

/** The parts after each "/"; none for an empty path or a single "/". */
export function segmentsOf(path: string): string[] {
  return path === '/' ? [] : path.split('/').slice(1)
}

/** The first two parts as ids, which words may follow: "123-summer". NaN if one is missing or no id. */
export function idsOf(path: string): [first: number, second: number] {
  const [first = '', second = ''] = segmentsOf(path)
  return [Number.parseInt(first, 10), Number.parseInt(second, 10)]
}

/** The stand-in serves the page of a release build itself; a development build comes from another port. */
export function findBackend(port: string): string {
  if (typeof window === 'undefined') return ''
  return __DEV__ ? `http://${window.location.hostname}:${port}` : window.location.origin
}

/**
 * The address of the stand-in back ends as this page reaches it: a release build is served by them,
 * a development build comes from another port of the same machine.
 */
export function findBackend(port: string): string {
  if (typeof window === 'undefined') return ''
  return __DEV__ ? `http://${window.location.hostname}:${port}` : window.location.origin
}

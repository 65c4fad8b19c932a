/**
 * The address of the stand-in back ends for this page. They serve the page of a release build themselves; a
 * development build comes from another port of the same machine.
 */
export function findBackend(port: string): string {
  if (typeof window === 'undefined') return ''
  return __DEV__ ? `http://${window.location.hostname}:${port}` : window.location.origin
}
